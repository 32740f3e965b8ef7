type Callback = (item: unknown) => unknown;

function define(owner: object, name: string, value: unknown): void {
  if (!(name in owner)) Object.defineProperty(owner, name, { value, configurable: true, writable: true });
}

/**
 * Adds functions that the text editor needs, and web views before Chrome 97 lack. Android phones that don't update
 * their web view would show an empty editor.
 */
export function addMissingFunctions(): void {
  define(Object, 'fromEntries', (entries: Iterable<[string, unknown]>) =>
    [...entries].reduce((result, [key, value]) => Object.assign(result, { [key]: value }), {}),
  );
  define(Array.prototype, 'flatMap', function (this: unknown[], change: Callback) {
    return ([] as unknown[]).concat(...this.map(change));
  });
  define(Array.prototype, 'findLast', function (this: unknown[], isWanted: Callback) {
    return [...this].reverse().find(isWanted);
  });
}
