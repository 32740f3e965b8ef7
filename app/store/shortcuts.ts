import { runInAction } from 'mobx';
import { Platform } from 'react-native';
import { apiEndpoints } from '@/config/apiEndpoints';
import { appSearchItems, medicationSearchItems, storePlanSearchItems } from '@/domain/waysIn/deviceSearch';
import type { CarePlan, Id } from '@/domain/records/records';
import {
  initiallyOffered,
  initiallyKept,
  shortcutFlag,
  withButtonOffered,
  withButtonKept,
  type ButtonFlags,
} from '@/domain/waysIn/shortcutButtons';
import {
  createAllShortcuts,
  createScreenShortcut,
  type ShortcutScreen,
  type VoiceShortcutDescription,
} from '@/domain/catalogues/voiceShortcuts';
import { systemSearch } from '@/platform/systemSearch';
import { voiceShortcuts } from '@/platform/voiceShortcuts';
import { journal } from '@/services/data';
import type { GlobalStore } from './GlobalStore';
import { readStored, writeStored } from './stored';

export const ignoreErrors = (work: Promise<void>): void => void work.catch(() => undefined);

/** Returns the plans with their items, as the check-in lists them. */
const plansForLogging = (): CarePlan[] => journal.get(apiEndpoints.GET_CREATE_LOG_ENDPOINT)?.stacks ?? [];

/** The phone's system search and voice shortcuts. */
export class Shortcuts {
  isSiriActive = Platform.OS === 'ios';
  /** The screens that offer a button to add their shortcut. */
  isSiriButtonEnable: ButtonFlags = initiallyOffered();
  /** The screens whose offer the user has not dismissed. */
  isSiriButtonKeepShowing: ButtonFlags = initiallyKept();
  /** The shortcut that the visible screen offers. */
  finalSiriShortcutdata: VoiceShortcutDescription | null = null;

  /** Adds the app's screens and the user's medications to the system search. */
  spotlightIndexer(this: GlobalStore) {
    // Browsers have no system search: don't even load the texts for it.
    if (Platform.OS !== 'web') ignoreErrors(systemSearch.index(appSearchItems()));
    this.addMedicineToSpotlight();
  }

  /** Adds the medications of all plans to the system search, without deleted ones. Does nothing in browsers. */
  addMedicineToSpotlight() {
    if (Platform.OS === 'web') return;
    ignoreErrors(systemSearch.replace('medication', medicationSearchItems(plansForLogging())));
  }

  /** Adds the store's plans to the system search. Does nothing in browsers. */
  addCarePlanStoreToSpotlight(plans: Parameters<typeof storePlanSearchItems>[0]) {
    if (Platform.OS !== 'web') ignoreErrors(systemSearch.index(storePlanSearchItems(plans)));
  }

  /** Sets the voice shortcut that a tracker's screen offers to add. It logs for this plan. */
  offerShortcut(screen: ShortcutScreen, planId: Id | undefined) {
    this.finalSiriShortcutdata = createScreenShortcut(screen, { id: planId });
  }

  /** Suggests the trackers' shortcuts to the system, for the default plan and in the current language. */
  createSiriShortcut(this: GlobalStore) {
    if (!this.isSiriActive) return;
    // The system keeps what it gets: don't tell it what is in the plan.
    const shortcuts = createAllShortcuts({ id: this.user_default_plan });
    ignoreErrors(voiceShortcuts.suggest(shortcuts.map((shortcut) => ({ ...shortcut }))));
  }

  /**
   * True if the phone supports shortcuts, and the user has neither added nor dismissed the one of this
   * screen.
   */
  isShortcutOffered(screen: string): boolean {
    const flag = shortcutFlag(screen);
    return (
      this.isSiriActive &&
      voiceShortcuts.canAdd() &&
      Boolean(flag && this.isSiriButtonEnable[flag] && this.isSiriButtonKeepShowing[flag])
    );
  }

  /** Stores whether a screen offers its shortcut. Ignores screens without one. */
  changeSiriButtonStatus(screen: string, isOffered: boolean) {
    const flags = withButtonOffered(this.isSiriButtonEnable, screen, isOffered);
    if (!flags) return;
    this.isSiriButtonEnable = flags;
    void writeStored('siriButtonsData', flags);
  }

  /** Stores whether a screen keeps offering its shortcut. False if the user has dismissed the offer. */
  isSiriButtonKeepShowingFunction(screen: string, isKept: boolean) {
    const flags = withButtonKept(this.isSiriButtonKeepShowing, screen, isKept);
    if (!flags) return;
    this.isSiriButtonKeepShowing = flags;
    void writeStored('isSiriButtonKeepShowing', flags);
  }

  /** Restores which screens offer their shortcut, unless shortcuts are switched off. */
  async restoreShortcutButtons(this: GlobalStore): Promise<void> {
    const offered = await readStored<ButtonFlags>('siriButtonsData');
    const kept = await readStored<ButtonFlags>('isSiriButtonKeepShowing');
    runInAction(() => {
      if (!this.isSiriActive) return;
      if (offered) this.isSiriButtonEnable = offered;
      if (kept) this.isSiriButtonKeepShowing = kept;
    });
  }
}
