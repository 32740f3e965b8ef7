import { compareStructural } from 'mobx';
import { memo } from 'react';

interface MemoLineProps {
  line: any;
  extraData: unknown;
  renderLine: (line: any) => React.ReactElement;
}

/**
 * A row of a `LongList`. Renders again only if its content has changed. Lists are rebuilt with every typed
 * letter and every log entry.
 */
export const MemoLine = memo(
  function LineOnce({ line, renderLine }: MemoLineProps) {
    return renderLine(line);
  },
  (before, now) => before.extraData === now.extraData && compareStructural(before.line, now.line),
);
