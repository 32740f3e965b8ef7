// An empty app with the packages that the real one loads for its first tab. It shows how long a start takes
// at least.
import { Montserrat_400Regular } from '@expo-google-fonts/montserrat/400Regular';
import { Montserrat_500Medium } from '@expo-google-fonts/montserrat/500Medium';
import { Montserrat_600SemiBold } from '@expo-google-fonts/montserrat/600SemiBold';
import { Montserrat_700Bold } from '@expo-google-fonts/montserrat/700Bold';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useFonts } from 'expo-font';
import { Text } from 'react-native';
import '@react-native-community/slider';
import '@shopify/flash-list';
import 'axios';
import 'dayjs';
import 'expo-clipboard';
import 'expo-crypto';
import 'expo-device';
import 'expo-image';
import 'mobx-react';
import 'react-native-svg';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();

const Empty = () => <Text>Nothing yet</Text>;
/** The only tab, with a short text. */
const Tabs = () => (
  <Tab.Navigator screenOptions={{ headerShown: false }}>
    <Tab.Screen name="Empty" component={Empty} />
  </Tab.Navigator>
);

/** Shows the tab once the app's fonts are loaded. */
function App() {
  const [areFontsLoaded] = useFonts({
    Montserrat_400Regular,
    Montserrat_500Medium,
    Montserrat_600SemiBold,
    Montserrat_700Bold,
  });
  if (!areFontsLoaded) return null;
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Tabs" component={Tabs} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

registerRootComponent(App);
