module.exports = {
  dependencies: {
    'opentok-react-native': {
      platforms: {
        android: {
          // The build finds only the first by itself. The others draw the pictures of calls.
          packageInstance: [
            'new OpentokReactNativePackage()',
            'new com.opentokreactnative.OTRNPublisherPackage()',
            'new com.opentokreactnative.OTRNSubscriberPackage()',
          ].join(', '),
        },
      },
    },
  },
}
