import {render, screen} from '@testing-library/react'

import {MarkdownView} from '@/components/markdown/MarkdownView'
import {wholeText} from './whole-text'

test('a post as one text says all that its readers see, each section under its heading', () => {
  const post = {
    listSummary: 'Never two days in a row.',
    abstract: 'For runners.',
    body: 'Warm up.',
    sections: [
      {title: '2 weeks later', body: 'Run for ten minutes.'},
      {title: 'When it hurts', body: 'Rest.'},
    ],
  }
  const {container} = render(<MarkdownView>{wholeText(post)}</MarkdownView>)
  expect(container.textContent).toBe(
    'Never two days in a row.For runners.Warm up.2 weeks laterRun for ten minutes.When it hurtsRest.',
  )
  expect(screen.getAllByRole('heading').map(({textContent}) => textContent)).toEqual([
    '2 weeks later',
    'When it hurts',
  ])
})

test('a lead that the body begins with isn’t said twice', () => {
  expect(wholeText({listSummary: 'Warm up.', body: 'Warm up. Run.'})).toBe('Warm up. Run.')
})
