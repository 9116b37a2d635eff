/*
 * Starts the component kit in the browser. The address's `page` picks a module from `pages/`, and
 * without a match the list of contents is shown instead. Rendering waits for that module and then
 * for the callback of `configureI18n`, so both are done before anything is drawn.
 */
import type {ComponentType} from 'react'
import {createRoot} from 'react-dom/client'
import {Provider} from 'react-redux'
import {type AppTheme, DefaultAppTheme} from '@/core/theme/default-theme'
import {ThemeProvider} from '@/core/theme/ThemeProvider'
import {configureI18n} from '@/core/translate'
import {configureStore} from '@/state/store/store'

// One file in pages/ per group of components; its default export shows them. /?page=buttons opens one.
const pages = import.meta.glob<{default: ComponentType}>('./pages/*.tsx')

/**
 * Turns `./pages/buttons.tsx` into `buttons`. The links and the lookup below both use it, so they
 * agree.
 */
const nameOf = (file: string) => file.replace('./pages/', '').replace('.tsx', '')

const Contents = () => (
  <ul>
    {Object.keys(pages).map(file => (
      <li key={file}>
        <a href={`?page=${nameOf(file)}`}>{nameOf(file)}</a>
      </li>
    ))}
  </ul>
)

// &theme=green and &theme=yellow show a workspace's own colours.
const themes: Record<string, Partial<AppTheme>> = {
  green: {PrimaryColor: '#14532d', PrimaryColorAlternate: '#14532d', SecondaryColor: '#b45309'},
  yellow: {PrimaryColor: '#ffe98a', PrimaryColorAlternate: '#ffe98a', SecondaryColor: '#f9a8a8'},
}

const query = new URLSearchParams(location.search)
const page = query.get('page')
const file = Object.keys(pages).find(name => nameOf(name) === page)
/**
 * The glob gives loading functions, not modules, so only the chosen page is fetched.
 */
const Page = file ? (await pages[file]?.())?.default : undefined

const store = configureStore()
configureI18n('/no-translation-store/{lng}', () => {
  createRoot(document.getElementById('root') as HTMLElement).render(
    <Provider store={store}>
      <ThemeProvider theme={themes[query.get('theme') ?? ''] ?? DefaultAppTheme}>
        {Page ? <Page /> : <Contents />}
      </ThemeProvider>
    </Provider>,
  )
})
