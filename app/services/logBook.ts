import { journal } from './data';

/** The logs by day, by id and by item. Whoever needs logs asks here, not the whole list. */
export const logBook = journal.logs;
