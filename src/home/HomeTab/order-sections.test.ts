/*
 * Pins down how the sections are sorted and filtered, by comparing only their names.
 */
import {orderSections} from './order-sections'

const section = (sortOrder?: number, enabled = true) => ({title: '', enabled, sortOrder})
const layout = {
  getStarted: section(2),
  testimonials: section(1),
  discover: section(3),
  quickLinks: section(4),
}

// In the last case both sections lack a sortOrder and count as 0. The sort is stable, so they keep
// the order of the list in order-sections, not that of the layout's keys.
test.each([
  ['in its order', layout, false, ['testimonials', 'getStarted', 'discover', 'quickLinks']],
  [
    'with the quick links first, once the first steps are done',
    layout,
    true,
    ['quickLinks', 'testimonials', 'discover'],
  ],
  [
    'without what is switched off or missing',
    {discover: section(), testimonials: section(), getStarted: section(0, false)},
    false,
    ['testimonials', 'discover'],
  ],
])('the layout is shown %s', (_, config, isComplete, names) => {
  expect(orderSections(config, isComplete).map(({name}) => name)).toEqual(names)
})
