import { createContext, useContext, useEffect, useState } from 'react';
import { Platform } from 'react-native';

/**
 * A queue that opens one sheet after the other. iOS can't present a second modal while the first is open or
 * closing, so the next sheet opens when the previous one has gone. Sheets within a sheet have their own
 * queue.
 */
export class SheetFlow {
  /** The first sheet is open, the others wait. */
  private queue: (() => void)[] = [];
  private afterClosing: (() => void)[] = [];

  /** True if no sheet is open or closing. */
  get isEmpty(): boolean {
    return this.queue.length === 0;
  }

  /** Queues a sheet and calls `rise` when it may open. Returns a function that removes it from the queue. */
  enter(rise: () => void): () => void {
    this.queue = [...this.queue, rise];
    if (this.queue[0] === rise) rise();
    return () => this.removeSheet(rise);
  }

  /** Runs `callback` when the open sheet has gone, or now if none is open. */
  afterwards(callback: () => void): void {
    if (this.isEmpty) callback();
    else this.afterClosing = [...this.afterClosing, callback];
  }

  /**
   * Opens a window of the system, such as the camera or a sign-in page, when an answer closes the open sheet.
   * Phones wait until the sheet has gone: if it closed below the window, iPhones would stop answering touches.
   * Browsers open windows only during the tap.
   */
  openSystemWindow<Result>(open: () => Promise<Result>): Promise<Result> {
    if (Platform.OS === 'web') return open();
    return new Promise((resolve) => this.afterwards(() => resolve(open())));
  }

  /**
   * Removes a sheet from the queue. If it was the open one, runs the waiting callbacks and opens the next
   * sheet.
   */
  private removeSheet(closedRise: () => void) {
    const wasOpen = this.queue[0] === closedRise;
    this.queue = this.queue.filter((rise) => rise !== closedRise);
    if (!wasOpen) return;
    const { afterClosing } = this;
    this.afterClosing = [];
    afterClosing.forEach((callback) => callback());
    this.queue[0]?.();
  }
}

/** The queue of all screens. */
export const sheetFlow = new SheetFlow();

const CurrentFlow = createContext(sheetFlow);

interface OwnSheetFlowProps {
  /** Pass a queue to call its `afterwards` from outside. */
  flow?: SheetFlow;
  children?: React.ReactNode;
}

/** Gives the sheets inside their own queue: they open above the surrounding sheet. */
export function OwnSheetFlow({ flow, children }: OwnSheetFlowProps) {
  const [ownFlow] = useState(() => flow ?? new SheetFlow());
  return <CurrentFlow value={ownFlow}>{children}</CurrentFlow>;
}

/** True when a sheet may open. It keeps its turn until `isWanted` becomes false. */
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
