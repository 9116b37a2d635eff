/** Browsers choose the loudspeaker themselves. */
export const useLoudspeaker = () => {}
