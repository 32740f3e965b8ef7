import { createContext } from 'react';

/**
 * Whether the page's explanation is open, and a function to open or close it. `Screen` keeps this state: its
 * header mounts anew when the phone is turned or the page is enlarged.
 */
export const PageExplanation = createContext<[isOpen: boolean, setOpen: (isOpen: boolean) => void]>([
  false,
  () => undefined,
]);
