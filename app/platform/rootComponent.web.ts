import type { ComponentType } from 'react';
import { AppRegistry } from 'react-native';

/** Draws the app into the page. The function of `expo` would bring modules that only phones need. */
export function registerRootComponent(Root: ComponentType): void {
  AppRegistry.registerComponent('main', () => Root);
  AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
}
