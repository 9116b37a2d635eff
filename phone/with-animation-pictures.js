/**
 * Extends the Expo configuration with two steps that run at prebuild: one copies the pictures into
 * Android's assets, the other lists them in the Xcode project.
 */
const {cpSync} = require('node:fs')
const path = require('node:path')
const {IOSConfig, withDangerousMod, withXcodeProject} = require('expo/config-plugins')

const folder = 'src/_assets/animations/lottie/images'
/**
 * The first becomes onboarding_clinic_page_img_0.jpg. Only iOS needs this list; Android gets the
 * whole folder, so a new picture must be added here too.
 */
const pictures = ['clinic_page_img_0', 'clinic_page_img_1', 'video_img_0', 'video_img_1'].map(
  name => `onboarding_${name}.jpg`,
)

/** Puts the animations' pictures where the phones' players look for them: they don't know the bundler's assets. */
module.exports = config => {
  const withAndroidPictures = withDangerousMod(config, [
    'android',
    async mod => {
      const {projectRoot, platformProjectRoot} = mod.modRequest
      const assets = path.join(platformProjectRoot, 'app/src/main/assets/lottie')
      cpSync(path.join(projectRoot, folder), assets, {recursive: true})
      return mod
    },
  ])
  // Wraps the configuration that already has the Android step, so both take effect.
  return withXcodeProject(withAndroidPictures, mod => {
    const {projectRoot, platformProjectRoot, projectName} = mod.modRequest
    for (const picture of pictures) {
      // The project refers to the pictures where they lie, by a path from the ios folder, and
      // copies none.
      IOSConfig.XcodeUtils.addResourceFileToGroup({
        filepath: path.relative(platformProjectRoot, path.join(projectRoot, folder, picture)),
        groupName: projectName,
        project: mod.modResults,
        isBuildFile: true,
      })
    }
    return mod
  })
}
