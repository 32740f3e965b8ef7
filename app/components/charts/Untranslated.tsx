import type { ReactNode } from 'react';
import { Platform } from 'react-native';

/**
 * Keeps the texts of a drawing visible in a page that the browser translates. The browser puts HTML elements into all
 * texts, and SVG doesn't draw these.
 */
export const Untranslated = ({ children }: { children: ReactNode }): ReactNode =>
  Platform.OS === 'web' ? (
    <div translate="no" style={{ display: 'contents' }}>
      {children}
    </div>
  ) : (
    children
  );
