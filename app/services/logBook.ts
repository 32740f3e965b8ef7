import { journal } from './data';

/** The user's logs by day, by id and by item. */
export const logBook = journal.logs;
