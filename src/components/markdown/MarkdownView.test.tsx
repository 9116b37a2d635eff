import {render} from '@testing-library/react'

import {MarkdownView} from './MarkdownView'

const onLinkPress = vi.fn()
const show = (text: string) => {
  const {container} = render(
    <MarkdownView onLinkPress={onLinkPress} renderMedia={address => <img src={address} alt="" />}>
      {text}
    </MarkdownView>,
  )
  return container
}

test.each([
  ['Take 2*500 mg in the morning and 1*250 mg in the evening'],
  ['(2)*500 mg (3)*250 mg, 1~~2 or 3~~4'],
  ['2 st*500 mg and 3 st*250 mg'],
  ['2 *500 mg and 3* 250 mg'],
  ['(2) **500 mg and (3)** 250 mg'],
  ['1 _000 and 2_ 000, 5 ~~10 or 15~~ 20, 5 `10 and 5` 11'],
  ['Born __/__/____, weight __ kg'],
  ['> 38.5'],
  ['Call if the fever is\n> 38.5'],
  ['> As I wrote,\n> 39 is too high'],
  ['- > 38.5: call us'],
  ['+2'],
  ['+ 2,5 and then\n- 1,75'],
  ['+ Bisoprolol\n- Metoprolol\n  - Alvedon'],
  ['Morning:\n-Waran\n- 1 Metoprolol\n\nEvening:\n- Alvedon'],
  ['Alvedon 500 mg*\n*for pain\nIpren 400 mg (*)\n(*) for pain'],
  ['Alvedon (500 mg)*, Ipren (400 mg)*, Hb 130 %*, LDL 2 (*), TSH (*)\n*for pain'],
  ['Don`t take Ipren. It`s too strong'],
  ['120\n-\n80'],
  ['~~~ 500 mg\nin the morning'],
  ['Dose | When\n--|--\n500 mg | 8 | 12'],
  ['[Mon]: dose=500'],
  ['# 3 tablets'],
  ['Nr\n#\n5'],
  ['5 + 5\n=\n10'],
  ['1. rest\n3. drink\n7. call'],
  ['24. 12. 2026'],
  ['2) two\n4) four'],
  ['Ibuprofen [400](2) and ![200](3)'],
  ['[1]: 500'],
])('"%s" reads as it was typed', text => {
  expect(show(text).textContent?.replace(/\s/g, '')).toBe(text.replace(/\s/g, ''))
})

test('other signs give form, and pictures are drawn where somebody does it', () => {
  const container = show(
    '# Your *back*\n**Two** ~~or 3~~ _slowly_ `x`, call 1177\n*24 h*\n\n> As said\n\n* rise\n* rest\n\nYou:\n![you](a.png)\n*Me*',
  )
  expect(container.textContent).toBe(
    'Your backTwo or 3 slowly x, call 1177\n24 hAs said•rise•restYou:Me',
  )
  expect(container.querySelectorAll('h1, [role=listitem], img[src="a.png"]')).toHaveLength(4)
})

test('addresses are links, whatever stands around them', () => {
  const addresses = ['https://a.example/b_c', 'https://d.example', 'www.e.example']
  const container = show(
    'See https://a.example/b_c, (https://d.example)\nor www.e.example. Take one.No more',
  )
  const links = container.querySelectorAll<HTMLElement>('[role=link]')
  expect([...links].map(link => link.textContent)).toEqual(addresses)
  links[2]?.click()
  expect(onLinkPress).toHaveBeenCalledWith('https://www.e.example')
})
