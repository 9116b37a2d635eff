/*
 * Starts the backend from the command line and then prints its address and a table of people to
 * sign in as. Port and host come from the environment, and the controls are on only with the
 * --controls argument.
 */
import {createSeed} from './seed'
import {peopleToTry} from './seed/people'
import {startBackend} from './server'
import {CODE} from './sessions'

const peopleTable = () => {
  // This seed serves only to turn clinic ids into names for the table.
  const {organizations} = createSeed(new Date())
  const rows = [
    ['Name', 'Role', 'Phone number', 'E-mail', 'PIN', 'Clinic'],
    ...peopleToTry.map(([character, role, pin]) => {
      const {firstName, lastName, phoneNumber = '', email = ''} = character
      // Workplaces come before clinics visited as a patient. A second entry of either kind makes
      // the column say "both".
      const [clinic, another] = [...(character.worksIn ?? []), ...(character.patientOf ?? [])]
      const {name = ''} = organizations.find(({id}) => id === clinic) ?? {}
      return [`${firstName} ${lastName}`, role, phoneNumber, email, pin, another ? 'both' : name]
    }),
  ]
  // Each column is as wide as its longest cell, headings included.
  const widths = rows[0]?.map((_, column) => Math.max(...rows.map(row => row[column]?.length ?? 0)))
  return rows
    .map(row =>
      row
        .map((cell, column) => cell.padEnd(widths?.[column] ?? 0))
        .join('  ')
        .trimEnd(),
    )
    .join('\n')
}

const port = Number(process.env.PORT || 8080)

startBackend({
  port,
  host: process.env.HOST || 'localhost',
  adminToolPort: 3005,
  controls: process.argv.includes('--controls'),
})
  .then(({url}) => {
    console.log(`
Zuvo runs at ${process.env.APP_ADDRESS || url}
Sign in with a phone number or an e-mail address, the code ${CODE}, and the PIN:

${peopleTable()}

SMS and e-mails that would have been sent: ${url}/outbox
`)
  })
  .catch((error: NodeJS.ErrnoException) => {
    // Only a taken port gets friendly advice, such as 8081 when 8080 is in use; other errors are
    // thrown on.
    if (error.code !== 'EADDRINUSE') throw error
    console.error(`Port ${port} is taken. Choose another: PORT=${port + 1} npm start`)
    process.exitCode = 1
  })
