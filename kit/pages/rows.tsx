/*
 * Renders a gallery page that puts list rows and cards side by side in their different states. The
 * texts are fixed and the handlers are the shared noOps, so pressing a row leads nowhere. What
 * varies is the time: the cards get dates worked out from the clock during rendering.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Mail from 'lucide-react-native/icons/mail'
import User from 'lucide-react-native/icons/user'
import {View} from 'react-native'

import {RowCard, RowEmpty, RowLink} from '@/components/rows'
import {UserInfo} from '@/components/UserInfo'
import {noOps} from '@/core/async/do-nothing'
import {Board, Card} from '../Board'

/**
 * Relative times keep each card in its intended state on whatever day the page is opened, where
 * fixed dates would slip into the past. A negative number lies behind now: -30 gives -108,000,000
 * ms, which is 30 hours ago.
 */
const hoursFromNow = (hours: number) => new Date(Date.now() + hours * 3_600_000)
/**
 * Used as a row's text and as a first name, to show how both cope with too little width.
 */
const long = 'Wilhelmina Konstantina Papadopoulou-Schwarzenberg'

export default function RowsPage() {
  // The spans from -30 to 60 and from -60 to 3 hours are under way, the one from 20 to 30 has yet
  // to begin, and "soon" cannot be read as a date.
  return (
    <Board>
      <Card title="Who is signed in, settings">
        <View>
          <UserInfo
            domain={{firstName: 'Elsa', lastName: 'Nyström', nin: '196203142285'}}
            indUser
          />
          <RowLink
            labelTitle="Your name"
            labelText={long}
            leftIcon={User}
            rightIcon={ChevronRight}
            onPressRow={noOps}
          />
          <RowLink
            labelTitle="Your email address"
            labelText="Add email address"
            labelTextAlert
            leftIcon={Mail}
            rightIcon={ChevronRight}
            onPressRow={noOps}
          />
          <RowLink labelText="Support and help" rightIcon={ChevronRight} onPressRow={noOps} />
        </View>
      </Card>
      <Card title="Cards: edit, delete, disabled, not begun, unreadable time">
        <View>
          <RowCard
            title="Tomorrow 10:30"
            description="Remember to bring your training diary, and wear something that you can move in. We begin with the shoulder."
            maxLines={2}
            onEdit={noOps}
            onEditButtonName="Edit"
          />
          <RowCard
            title="Knee rehabilitation, eight weeks"
            startTime={hoursFromNow(-30)}
            endTime={hoursFromNow(60)}
            onDelete={noOps}
            onDeleteButtonName="Remove"
          />
          <RowCard
            title="Sleep diary"
            disabled
            startTime={hoursFromNow(-60)}
            endTime={hoursFromNow(3)}
            onDelete={noOps}
            onDeleteButtonName="Remove"
          />
          <RowCard
            title="Back school"
            startTime={hoursFromNow(20)}
            endTime={hoursFromNow(30)}
            onDelete={noOps}
            onDeleteButtonName="Entfernen"
          />
          <RowCard title="Back school" startTime="soon" endTime={hoursFromNow(30)} isLast />
        </View>
        <RowEmpty message="No active care plans. To share one, tap the '⊕' icon in the chat." />
      </Card>
      <Card title="Long and missing names">
        <UserInfo
          domain={{firstName: long, lastName: 'af Ugglas', title: 'Physiotherapist'}}
          indUser={false}
        />
        <UserInfo indUser />
      </Card>
    </Board>
  )
}
