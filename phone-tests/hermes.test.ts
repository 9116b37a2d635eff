/*
 * Compiles each system's exported app with the Hermes compiler for the machine that runs the
 * tests. Code it can't read ends it with an error, which execFileSync throws.
 */
import {execFileSync} from 'node:child_process'
import {tmpdir} from 'node:os'
import {join} from 'node:path'
import {appFile} from './device/read-app'

const folders: Partial<Record<NodeJS.Platform, string>> = {darwin: 'osx-bin', win32: 'win64-bin'}
const compiler = join(
  'node_modules/hermes-compiler/hermesc',
  folders[process.platform] ?? 'linux64-bin',
  'hermesc',
)

test.each(['android', 'ios'] as const)("the phones' engine can read the app for %s", os => {
  const output = join(tmpdir(), `zuvo-${os}.hbc`)
  execFileSync(compiler, ['-O0', '-w', '-emit-binary', '-out', output, appFile(os)])
})
