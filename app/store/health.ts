import type { HealthKind, HealthReadings } from '@/platform/health.types';
import {
  canHaveReadings,
  connectHealth,
  disconnection,
  readHealth,
  sourceOf,
  type Connected,
  type HealthSource,
} from '@/services/healthReadings';
import type { GlobalStore } from './GlobalStore';

/** The import from health sources. Which kinds are on is among the settings. */
export class Health {
  /** "orange" while an import runs. */
  syncStatus: 'red' | 'orange' | 'green' = 'red';
  syncString = '';
  /** When the health sources were last read once for all. */
  lastSynceDate = '';

  /** Whether a switch for this kind has anything to switch on. */
  canReadHealth(this: GlobalStore, kind: HealthKind): boolean {
    return canHaveReadings(kind, this);
  }

  /** Where the person wants this kind read. Null when nowhere. */
  healthSource(this: GlobalStore, kind: HealthKind): HealthSource | null {
    return sourceOf(kind, this);
  }

  /**
   * The readings that end in this time, oldest first; null when the person wants none, or they can't be had. A step
   * fills only what nobody has touched meanwhile.
   */
  readHealth<Kind extends HealthKind>(
    this: GlobalStore,
    kind: Kind,
    from: Date,
    to: Date,
  ): Promise<HealthReadings[Kind][] | null> {
    return readHealth(kind, from, to, this);
  }

  /** Asks the person for access and, with a yes, switches the kind on, and others that can be had with it. */
  async connectHealth(this: GlobalStore, kind: HealthKind, ...others: HealthKind[]): Promise<Connected> {
    const { answer, changes } = await connectHealth(kind, this, others);
    if (changes) this.changeSettings(changes);
    return answer;
  }

  disconnectHealth(this: GlobalStore, kind: HealthKind): void {
    this.changeSettings(disconnection(kind, this));
  }
}
