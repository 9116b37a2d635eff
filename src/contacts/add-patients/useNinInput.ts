import Personnummer from 'personnummer'
import {useState} from 'react'

/** YYYYMMDDXXXX, or "" for a text that is no Swedish identity number. */
const toLongForm = (text: string) => {
  try {
    return Personnummer.parse(text.replace(/\s/g, '')).format(true)
  } catch {
    return ''
  }
}

/** Whoever types 20010112… may be on the way to twelve digits, though ten of them make a number of another century. */
const mayGoOn = (text: string) => /^(19|20)\d{8}$/.test(text)

/** A national identity number, which the field shows in its long form as soon as it is one. */
export const useNinInput = () => {
  const [ninNumber, setNinNumber] = useState('')
  const parsedNinNumber = toLongForm(ninNumber)
  return {
    ninNumber,
    parsedNinNumber,
    onChangeNin: (text: string) => setNinNumber((!mayGoOn(text) && toLongForm(text)) || text),
  }
}
