/*
 * Checks how a draft's services are merged with a colleague's newer ones.
 */
import {emptyPage, mergePage} from './page-draft'

test('of two colleagues who change the services at a time, both are heard', () => {
  const page = (...services: string[]) => ({...emptyPage, services})
  const before = page('Yoga', 'Massage')
  // The draft drops Massage and adds Pilates; applied to the newer list, that keeps Diets.
  const merged = mergePage(page('Yoga', 'Pilates'), before, page('Yoga', 'Massage', 'Diets'))
  expect(merged.services).toEqual(['Yoga', 'Diets', 'Pilates'])
})
