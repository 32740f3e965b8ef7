/** Simulates the app's SQLite database, with the queries that `platform/storage` uses. */
const rows = new Map();
let rowsBeforeTransaction = rows;

/** Returns a check whether a row's key fulfils the query: it is in a range, or one of the values. */
const createKeyFilter = (sql, values) => {
  if (sql.includes('key >= ?')) return (key) => values[0] <= key && key < values[1];
  return (key) => values.includes(key);
};

/** Returns the names of the selected columns; none if the query isn't a SELECT. */
const parseColumns = (sql) => /^SELECT (.+) FROM/.exec(sql)?.[1].split(', ') ?? [];

/** Runs a query that inserts, deletes or selects rows. Returns the selected rows as lists of values. */
function runQuery(sql, values) {
  if (sql.startsWith('INSERT')) rows.set(values[0], values[1]);
  else if (sql.startsWith('DELETE')) rows.delete(values[0]);
  if (!sql.startsWith('SELECT')) return [];
  const selected = [...rows.keys()]
    .filter(createKeyFilter(sql, values))
    .map((key) => ({ key, value: rows.get(key) }));
  return selected.map((row) => parseColumns(sql).map((column) => row[column]));
}

class NativeStatement {
  async runAsync(_database, values) {
    const [firstRowValues = [], ...others] = runQuery(this.source, Object.values(values));
    this.others = others;
    return { lastInsertRowId: 0, changes: 0, firstRowValues };
  }
  getColumnNamesAsync = async () => parseColumns(this.source);
  stepAsync = async () => this.others.shift();
  getAllAsync = async () => this.others.splice(0);
  finalizeAsync = async () => undefined;
}

class NativeDatabase {
  initAsync = async () => undefined;
  prepareAsync = async (statement, source) => void (statement.source = source);
  async execAsync(source) {
    if (source === 'BEGIN') rowsBeforeTransaction = new Map(rows);
    if (source !== 'ROLLBACK') return;
    rows.clear();
    for (const [key, value] of rowsBeforeTransaction) rows.set(key, value);
  }
}

module.exports = { NativeDatabase, NativeStatement, defaultDatabaseDirectory: '/documents' };
