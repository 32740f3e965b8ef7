import { observer } from 'mobx-react';
import { useState } from 'react';
import { IconButton } from '@/components/buttons/Button';
import { Tabs } from '@/components/buttons/Tabs';
import { InfoSheet } from '@/components/choices/InfoSheet';
import { Hint } from '@/components/lists/Hint';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import type { SettingKey } from '@/domain/records/settings';
import type { ModuleKey } from '@/domain/catalogues/modules';
import { trackerById, type Tracker, type TrackerKind } from '@/domain/catalogues/trackers';
import translations, { fill, type TextKey } from '@/i18n/translations';
import { isModuleOn, moduleEntries } from '@/screens/More/entries';
import GlobalStore from '@/store/GlobalStore';
import { hasActiveReminder } from '@/store/ringingReminders';

/**
 * Switches a tracker or module on or off. Shows a toast that explains the effect, for example that its
 * reminders still ring.
 */
function switchSetting(key: SettingKey, name: TextKey, isOn: boolean, offText: TextKey = 'vital_off'): void {
  const text = translations[isOn ? 'vital_on' : offText];
  showToast(fill(text, { name: translations[name], more: translations.more }));
  void GlobalStore.updateEnableModule(key, isOn);
}

/** The page to switch trackers and parts of the app on and off. */
export default observer(function ModulesSettings({ navigation }: ScreenProps<'AdvanceModule'>) {
  const [tab, setTab] = useState<'trackers' | 'modules'>('trackers');
  return (
    <Screen
      back
      title={translations.trackers_and_modules}
      actions={
        <IconButton
          icon="sort"
          label={translations.custom_order}
          onPress={() => navigation.navigate('TrackersList')}
        />
      }
    >
      <Tabs
        value={tab}
        onChange={setTab}
        options={[
          { key: 'trackers', label: translations.trackers_1 },
          { key: 'modules', label: translations.modules },
        ]}
      />
      {tab === 'trackers' ? <Trackers navigation={navigation} /> : <Modules />}
    </Screen>
  );
});

/** The switches of all trackers. */
const Trackers = observer(({ navigation }: { navigation: Navigation }) => {
  const [explained, setExplained] = useState<TrackerKind>('diary');
  const [isOpen, setOpen] = useState(false);
  const explain = (kind: TrackerKind) => {
    setExplained(kind);
    setOpen(true);
  };
  return (
    <>
      <Hint text={translations.trackers_off_hint} />
      <Card>
        {GlobalStore.trackerOrder.map(({ id }) => {
          const tracker = trackerById(id)!;
          return <TrackerRow key={id} tracker={tracker} onExplain={explain} />;
        })}
      </Card>
      {GlobalStore.showMeasurement && (
        <Card>
          <Row
            emoji="⚖️"
            name={translations.vital_settings}
            onPress={() => navigation.navigate('VitalSettings')}
          />
        </Card>
      )}
      <InfoSheet topic={explained} visible={isOpen} onClose={() => setOpen(false)} />
    </>
  );
});

interface TrackerRowProps {
  tracker: Tracker;
  onExplain: (kind: TrackerKind) => void;
}

/** A tracker with its switch, and a button that explains it. */
const TrackerRow = observer(({ tracker, onExplain }: TrackerRowProps) => {
  const { kind, icon, color, title, subTitle, moduleSwitch, settingKey } = tracker;
  const isOn = Boolean(GlobalStore[moduleSwitch]);
  return (
    <Row
      emoji={icon}
      tracker={color}
      name={translations[title]}
      state={translations[subTitle]}
      on={isOn}
      onPress={() =>
        switchSetting(settingKey, title, !isOn, hasActiveReminder(kind) ? 'tracker_off_reminds' : undefined)
      }
      control={
        <IconButton
          icon="info"
          on="bare"
          color="label"
          label={fill(translations.explain_named, { name: translations[title] })}
          onPress={() => onExplain(kind)}
        />
      }
    />
  );
});

/**
 * Texts for modules whose data stays active when they are off. Switching off the reminder page doesn't stop
 * the reminders: each plan has a switch for them.
 */
const offTexts: Partial<Record<ModuleKey, TextKey>> = { myreminder: 'module_hidden_reminds' };

/** The switches of all modules. */
const Modules = observer(() => (
  <>
    <Hint text={translations.modules_header} />
    <Card>
      {moduleEntries().map(({ module, emoji, name }) => (
        <Row
          key={module}
          emoji={emoji}
          name={translations[name]}
          on={isModuleOn(module)}
          onPress={() => switchSetting(module, name, !isModuleOn(module), offTexts[module])}
        />
      ))}
    </Card>
  </>
));
