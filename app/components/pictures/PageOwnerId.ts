import { createContext } from 'react';

/**
 * The user id of the person whose data the page shows, or undefined on the user's own pages. Pictures of
 * other people must not be cached on this phone.
 */
export const PageOwnerId = createContext<number | string | undefined>(undefined);
