import { AppText } from '../look/texts';
import type { InShort } from './inShort';

interface FiguresProps {
  figures: readonly InShort[];
  /** Where the chart itself needs the room. */
  isSmall?: boolean;
}

/** The answer, before the chart shows why. */
export const Figures = ({ figures, isSmall }: FiguresProps) =>
  figures.map(({ figure, words }) => (
    <AppText key={words} type="note">
      <AppText type={isSmall ? 'strongNote' : figures.length > 1 ? 'sheetTitle' : 'figure'}>{figure}</AppText>
      {`  ${words}`}
    </AppText>
  ));
