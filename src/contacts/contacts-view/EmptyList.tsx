/*
 * Fills a list without rows, with a spinner during loading and otherwise with the prompt to add
 * patients and a text that fits the tab.
 */
import {StyleSheet, View} from 'react-native'

import {NobodyHere} from '@/components/contacts/NobodyHere'
import {LoadingSpinner} from '@/components/loading'
import {ImportContactsPrompt} from './ImportContactsPrompt'
import type {ContactsTab} from './process-contacts'

interface Props {
  isLoading: boolean
  activeTab: ContactsTab
}

/** Stands where the rows would be. */
export function EmptyList({isLoading, activeTab}: Props) {
  // Loading is checked first, so nobody reads that there are no contacts before they have arrived.
  if (isLoading) {
    return (
      <View style={styles.space}>
        <View style={styles.spinner}>
          <LoadingSpinner />
        </View>
      </View>
    )
  }
  return (
    <>
      <ImportContactsPrompt />
      <NobodyHere
        text={
          activeTab === 'inbox' ? 'CONTACTS_NO_ASSIGNED_CONTACTS' : 'CONTACTS_NO_CONTACTS_ADDED'
        }
      />
    </>
  )
}

/**
 * A lone flexGrow of 0.8 takes 80% of the free height and leaves a fifth below it.
 */
const styles = StyleSheet.create({
  space: {flexGrow: 1},
  /** Somewhat above the middle. */
  spinner: {flexGrow: 0.8},
})
