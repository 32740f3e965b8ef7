/** The import from health sources. Which kinds are on is among the settings. */
export class Health {
  /** "orange" while an import runs. */
  syncStatus: 'red' | 'orange' | 'green' = 'red';
  syncString = '';
  /** When the health sources were last read once for all. */
  lastSynceDate = '';
}
