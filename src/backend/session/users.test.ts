/*
 * Checks how e-mail addresses are refused, normalised and saved, with the local backend as the
 * server. Everybody is forgotten before each test, so none inherits a login.
 */
import {forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {ErrorCodeEnum, setEmail, setNameAndEmail} from './users'

const signInAnn = async () => {
  const people = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}, bo: {}})
  await signIn(people.ann, people.harbour)
  return people
}

beforeEach(forgetEverybody)

// Among them are a domain without a dot, a last part of one letter, a space, and a dot right
// before the @.
test.each(['ann', 'ann@clinic', 'ann@clinic.x', 'an n@clinic.example', 'ann.@clinic.example', ''])(
  'the address "%s" is refused without asking the server',
  address =>
    expect(setEmail({uuid: 'ann', email: address})).rejects.toMatchObject({
      errorCode: ErrorCodeEnum.EMAIL_INVALID,
    }),
)

test('an address is saved in lower case, unless it is somebody else’s', async () => {
  const {ann, bo} = await signInAnn()
  // The digits of the phone number tie the address to this Ann, and the capitals show the
  // lowering.
  const address = `Ann.${ann.phoneNumber.slice(1)}@Clinic.Example`
  expect(await setEmail({uuid: ann.id, email: address})).toMatchObject({
    email: address.toLowerCase(),
  })
  await expect(setEmail({uuid: ann.id, email: bo.email})).rejects.toMatchObject({
    statusCode: 409,
  })
  await expect(
    setNameAndEmail({uuid: ann.id, firstName: 'Ann', lastName: 'Berg', email: bo.email}),
  ).rejects.toMatchObject({
    errorCode: 'EMAIL_IN_USE_WITH_DIFFERENT_PHONE',
  })
})
