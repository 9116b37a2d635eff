const {getDefaultConfig} = require('expo/metro-config')

const config = getDefaultConfig(__dirname)

// The settings of app.config.ts end up inside transformed files. Without this line a build for one
// environment would take files from the cache that still point to the servers of another.
config.cacheVersion = [process.env.ZUVO_ENV, process.env.DISABLE_TRACKING].join()

module.exports = config
