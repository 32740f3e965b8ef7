import type english from '../en/permissions';

export default {
  calendar: 'अपने अपॉइंटमेंट अपने फ़ोन के कैलेंडर में भी रखें।',
  NSCameraUsageDescription: 'अपनी डायरी के लिए फ़ोटो खींचें।',
  NSPhotoLibraryUsageDescription: 'अपनी डायरी के लिए फ़ोटो चुनें।',
  NSPhotoLibraryAddUsageDescription: 'अपनी डायरी की फ़ोटो अपनी फ़ोटो लाइब्रेरी में रखें।',
  NSContactsUsageDescription: 'किसी जान-पहचान वाले को अपनी केयर टीम में जोड़ें।',
  NSFaceIDUsageDescription: 'अपनी डायरी अनलॉक करें।',
  NSHealthShareUsageDescription: 'आपके फ़ोन को जो पहले से पता है, जैसे आपकी नींद, उसे अपनी डायरी में भरें।',
  // Nothing is ever written. The store wants to be told all the same.
  NSHealthUpdateUsageDescription: 'आपकी डायरी आपकी सेहत का डेटा सिर्फ़ पढ़ती है, उसमें कुछ नहीं बदलती।',
} satisfies Partial<typeof english>;
