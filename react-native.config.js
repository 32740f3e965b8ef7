/** Only what reads an iPhone's health data needs it. */
const iphoneOnly = { platforms: { android: null } };

module.exports = { dependencies: { 'react-native-nitro-modules': iphoneOnly } };
