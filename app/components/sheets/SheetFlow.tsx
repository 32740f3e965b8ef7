import { createContext, useContext, useEffect, useState } from 'react';

/**
 * One sheet at a time: a phone shows no second one beside it, not even while the first is still on its way down. The
 * next one rises when the one before has gone. Sheets within a sheet have a flow of their own.
 */
export class SheetFlow {
  /** The first one is there, the others wait. */
  private line: (() => void)[] = [];
  private next: (() => void)[] = [];

  /** No sheet is open, nor on its way down. */
  get isEmpty(): boolean {
    return this.line.length === 0;
  }

  /** Calls `rise` when the turn has come. The result gives the turn on. */
  enter(rise: () => void): () => void {
    this.line = [...this.line, rise];
    if (this.line[0] === rise) rise();
    return () => this.leave(rise);
  }

  /** Goes on when the open sheet has gone: at once, where none is open. */
  afterwards(goOn: () => void): void {
    if (this.isEmpty) goOn();
    else this.next = [...this.next, goOn];
  }

  private leave(left: () => void) {
    const wasThere = this.line[0] === left;
    this.line = this.line.filter((rise) => rise !== left);
    if (!wasThere) return;
    const { next } = this;
    this.next = [];
    next.forEach((goOn) => goOn());
    this.line[0]?.();
  }
}

/** The sheets of all screens. */
export const sheetFlow = new SheetFlow();

const CurrentFlow = createContext(sheetFlow);

interface OwnSheetFlowProps {
  /** For who has something to do afterwards. */
  flow?: SheetFlow;
  children?: React.ReactNode;
}

/** The sheets inside come up over those around it. */
export function OwnSheetFlow({ flow, children }: OwnSheetFlowProps) {
  const [own] = useState(() => flow ?? new SheetFlow());
  return <CurrentFlow value={own}>{children}</CurrentFlow>;
}

/** Whether a sheet may be there. Its turn lasts for as long as it is wanted. */
export function useTurn(isWanted: boolean): boolean {
  const flow = useContext(CurrentFlow);
  const [hasTurn, setTurn] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    const leave = flow.enter(() => setTurn(true));
    return () => {
      setTurn(false);
      leave();
    };
  }, [isWanted, flow]);
  return isWanted && hasTurn;
}
