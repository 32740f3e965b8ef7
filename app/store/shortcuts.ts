import { runInAction } from 'mobx';
import { Platform } from 'react-native';
import { apiEndpoints } from '@/config/apiEndpoints';
import { appSearchItems, medicationSearchItems, storePlanSearchItems } from '@/domain/waysIn/deviceSearch';
import type { CarePlan } from '@/domain/records/records';
import {
  offeredAtFirst,
  openAtFirst,
  shortcutFlag,
  withOffered,
  withOpen,
  type ButtonFlags,
} from '@/domain/waysIn/shortcutButtons';
import {
  allShortcuts,
  screenShortcut,
  type ShortcutScreen,
  type VoiceShortcutDescription,
} from '@/domain/catalogues/voiceShortcuts';
import { systemSearch } from '@/platform/systemSearch';
import { voiceShortcuts } from '@/platform/voiceShortcuts';
import { journal } from '@/services/data';
import type { GlobalStore } from './GlobalStore';
import { readStored, writeStored } from './stored';

export const offeredKey = 'siriButtonsData';
const openKey = 'isSiriButtonKeepShowing';
export const quietly = (work: Promise<void>): void => void work.catch(() => undefined);

const plansForLogging = (): CarePlan[] => journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [];

/** The phone's own search and voice shortcuts, on phones that have them. */
export class Shortcuts {
  isSiriActive = Platform.OS === 'ios';
  /** The screens that still offer to add their shortcut. */
  isSiriButtonEnable: ButtonFlags = offeredAtFirst();
  /** The screens whose offer nobody has closed. */
  isSiriButtonKeepShowing: ButtonFlags = openAtFirst();
  /** The shortcut that the visible screen offers. */
  finalSiriShortcutdata: VoiceShortcutDescription | null = null;

  /** Lets the phone's own search find the app's areas and the person's medications. */
  spotlightIndexer(this: GlobalStore) {
    // Browsers have no search of their own, and don't even fetch what it would know.
    if (Platform.OS !== 'web') quietly(systemSearch.index(appSearchItems()));
    this.addMedicineToSpotlight();
  }

  addMedicineToSpotlight() {
    if (Platform.OS !== 'web') quietly(systemSearch.index(medicationSearchItems(plansForLogging())));
  }

  addCarePlanStoreToSpotlight(plans: Parameters<typeof storePlanSearchItems>[0]) {
    if (Platform.OS !== 'web') quietly(systemSearch.index(storePlanSearchItems(plans)));
  }

  /** Describes the shortcut of a tracker's screen for the plan that it shows. */
  offerShortcut(screen: ShortcutScreen, plan: unknown) {
    this.finalSiriShortcutdata = screenShortcut(screen, plan);
  }

  /** Lets the phone offer the shortcuts of the trackers by itself, for the default plan and in today's language. */
  createSiriShortcut(this: GlobalStore) {
    if (!this.isSiriActive) return;
    const plan = plansForLogging().find(({ id }) => id === this.user_default_plan);
    quietly(voiceShortcuts.suggest(allShortcuts(plan).map((shortcut) => ({ ...shortcut }))));
  }

  /** Whether the phone can add the screen's shortcut, the screen still offers it, and nobody has put that away. */
  isShortcutOffered(screen: string): boolean {
    const flag = shortcutFlag(screen);
    return (
      this.isSiriActive &&
      voiceShortcuts.canAdd() &&
      Boolean(flag && this.isSiriButtonEnable[flag] && this.isSiriButtonKeepShowing[flag])
    );
  }

  changeSiriButtonStatus(screen: string, isOffered: boolean) {
    const flags = withOffered(this.isSiriButtonEnable, screen, isOffered);
    if (!flags) return;
    this.isSiriButtonEnable = flags;
    quietly(writeStored(offeredKey, flags));
  }

  isSiriButtonKeepShowingFunction(screen: string, isOpen: boolean) {
    const flags = withOpen(this.isSiriButtonKeepShowing, screen, isOpen);
    if (!flags) return;
    this.isSiriButtonKeepShowing = flags;
    quietly(writeStored(openKey, flags));
  }

  async restoreShortcutButtons(this: GlobalStore): Promise<void> {
    const offered = await readStored<ButtonFlags>(offeredKey);
    const open = await readStored<ButtonFlags>(openKey);
    runInAction(() => {
      if (!this.isSiriActive) return;
      if (offered) this.isSiriButtonEnable = offered;
      if (open) this.isSiriButtonKeepShowing = open;
    });
  }
}
