import { nativeModule } from './nativeModules';

/** The group of the app, its widgets and its watch app. */
const group = 'group.wenlock';

/** Records that the home screen's widgets and the watch read. */
export const widgets = {
  areThere: (): boolean => nativeModule('SharedRecords') !== null,

  async write(key: string, record: object): Promise<void> {
    await nativeModule('SharedRecords')?.write(group, key, JSON.stringify(record));
  },

  /** Null when there is none, or none that can be read. */
  async read<Value = any>(key: string): Promise<Value | null> {
    const text = await nativeModule('SharedRecords')?.read(group, key);
    try {
      return text ? JSON.parse(text) : null;
    } catch {
      return null;
    }
  },

  /** Asks the widgets to draw themselves again. */
  async refresh(): Promise<void> {
    await nativeModule('SharedRecords')?.reloadWidgets();
  },
};
