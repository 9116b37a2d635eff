// Font, size and line height that belong together: `name: {...RowTitle, color: DravonelBlack}`.

const regular = 'opensans-regular'
const semibold = 'opensans-semibold'

/** The serif of greetings and questions. */
export const StepTitle = {fontFamily: 'quincy-regular', fontSize: 28, lineHeight: 36}
export const SheetTitle = {fontFamily: semibold, fontSize: 27, lineHeight: 35}
export const SectionTitle = {fontFamily: semibold, fontSize: 25, lineHeight: 32}
/** Of a dialog, a page, a clinic. */
export const DialogTitle = {fontFamily: semibold, fontSize: 21, lineHeight: 28}
export const PersonName = {fontFamily: 'raleway-bold', fontSize: 21, lineHeight: 28}
export const GroupTitle = {fontFamily: 'opensans-bold', fontSize: 17, lineHeight: 24}
export const RowTitle = {fontFamily: semibold, fontSize: 17, lineHeight: 22}

export const LargeBodyText = {fontFamily: regular, fontSize: 18, lineHeight: 24}
export const BodyText = {fontFamily: regular, fontSize: 17, lineHeight: 24}
/** For a sentence that counts, and what stands beside body text. */
export const StrongText = {fontFamily: semibold, fontSize: 17, lineHeight: 24}
/** Explains what stands above it. */
export const NoteText = {fontFamily: regular, fontSize: 15, lineHeight: 21}
export const SmallText = {fontFamily: regular, fontSize: 13, lineHeight: 18}
export const TinyText = {fontFamily: regular, fontSize: 12, lineHeight: 16}

/** A field of one line is as high as its box. */
export const FieldText = {fontFamily: regular, fontSize: 17}
export const ButtonText = {fontFamily: semibold, fontSize: 17, lineHeight: 23}
export const LabelText = {fontFamily: semibold, fontSize: 15, lineHeight: 20}
export const SmallLabel = {fontFamily: semibold, fontSize: 13, lineHeight: 18}
