/** Only the package for the iPhone's health data needs this module. */
const iosOnly = { platforms: { android: null } };

module.exports = { dependencies: { 'react-native-nitro-modules': iosOnly } };
