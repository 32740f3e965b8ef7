import { nativeModule } from './nativeModules';

/** The app group shared by the app and its widgets. */
const group = 'group.wenlock';

/** Data for the home screen widgets and the watch. */
export const widgets = {
  isAvailable: (): boolean => nativeModule('SharedRecords') !== null,

  /** Stores a record for the widgets, which show it after `refresh`. */
  async write(key: string, record: object): Promise<void> {
    await nativeModule('SharedRecords')?.write(group, key, JSON.stringify(record));
  },

  /** Returns null if the record is missing or damaged. */
  async read<Value = any>(key: string): Promise<Value | null> {
    const text = await nativeModule('SharedRecords')?.read(group, key);
    try {
      return text ? JSON.parse(text) : null;
    } catch {
      return null;
    }
  },

  /** Tells the widgets to reload their data. */
  async refresh(): Promise<void> {
    await nativeModule('SharedRecords')?.reloadWidgets();
  },
};
