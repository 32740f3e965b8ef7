/** The app's database, as far as `platform/storage` asks it. */
const rows = new Map();
let before = rows;

const isWanted = (source, values) => {
  if (source.includes('key >= ?')) return (key) => values[0] <= key && key < values[1];
  return (key) => values.includes(key);
};

const columnsOf = (source) => /^SELECT (.+) FROM/.exec(source)?.[1].split(', ') ?? [];

function run(source, values) {
  if (source.startsWith('INSERT')) rows.set(values[0], values[1]);
  else if (source.startsWith('DELETE')) rows.delete(values[0]);
  if (!source.startsWith('SELECT')) return [];
  const found = [...rows.keys()]
    .filter(isWanted(source, values))
    .map((key) => ({ key, value: rows.get(key) }));
  return found.map((row) => columnsOf(source).map((column) => row[column]));
}

class NativeStatement {
  async runAsync(_database, values) {
    const [firstRowValues = [], ...others] = run(this.source, Object.values(values));
    this.others = others;
    return { lastInsertRowId: 0, changes: 0, firstRowValues };
  }
  getColumnNamesAsync = async () => columnsOf(this.source);
  stepAsync = async () => this.others.shift();
  getAllAsync = async () => this.others.splice(0);
  finalizeAsync = async () => undefined;
}

class NativeDatabase {
  initAsync = async () => undefined;
  prepareAsync = async (statement, source) => void (statement.source = source);
  async execAsync(source) {
    if (source === 'BEGIN') before = new Map(rows);
    if (source !== 'ROLLBACK') return;
    rows.clear();
    for (const [key, value] of before) rows.set(key, value);
  }
}

module.exports = { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/documents' };
