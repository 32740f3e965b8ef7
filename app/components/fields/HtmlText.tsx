import { useMemo } from 'react';
import { Platform, View, type TextStyle } from 'react-native';
import { readHtml, type Block, type Mark, type Piece } from '@/domain/basics/richText';
import { openAddress } from '@/platform/openAddress';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles, type TypeName } from '../look/theme';

const looks: Record<Mark, TextStyle> = {
  // By its face: phones don't thicken the letters of another one.
  bold: {},
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  strike: { textDecorationLine: 'line-through' },
};

const headings: TypeName[] = ['sheetTitle', 'sheetTitle', 'section'];

/** A text that came as HTML, drawn as the app's own. Nothing in it runs. */
export function HtmlText({ html }: { html: string }) {
  const styles = useStyles();
  const blocks = useMemo(() => readHtml(html).filter(({ pieces }) => pieces.length > 0), [html]);
  return (
    <View style={styles.whole}>
      {blocks.map((block, place) => (
        <Drawn key={place} block={block} isFirst={place === 0} />
      ))}
    </View>
  );
}

function Drawn({ block, isFirst }: { block: Block; isFirst: boolean }) {
  const { kind, level = 1, place, pieces } = block;
  const styles = useStyles();
  if (kind === 'heading') {
    return (
      <HeaderText type={headings[level - 1]} style={!isFirst && styles.heading}>
        {pieces.map(({ text }) => text).join('')}
      </HeaderText>
    );
  }
  const words = pieces.map((piece, at) => <Words key={at} piece={piece} />);
  if (kind === 'paragraph') return <AppText type="body">{words}</AppText>;
  return (
    <View style={styles.entry}>
      <AppText type="body" color="label" style={styles.sign}>
        {kind === 'number' ? `${place}.` : '•'}
      </AppText>
      <AppText type="body" style={styles.words}>
        {words}
      </AppText>
    </View>
  );
}

function Words({ piece: { text, marks, link } }: { piece: Piece }) {
  if (marks.length === 0 && !link) return text;
  return (
    <AppText
      type={marks.includes('bold') ? 'strongBody' : 'body'}
      color={link && 'link'}
      style={[link && looks.underline, ...marks.map((mark) => looks[mark])]}
      {...(link && leadsTo(link))}
    >
      {text}
    </AppText>
  );
}

/** In a browser it is a link like any other, for the keys too. */
const leadsTo = (address: string): object =>
  Platform.OS === 'web'
    ? { href: address, hrefAttrs: { target: '_blank', rel: 'noopener noreferrer' } }
    : { role: 'link', onPress: () => void openAddress(address) };

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.s },
  heading: { marginTop: space.s },
  entry: { flexDirection: 'row', gap: space.s },
  sign: { minWidth: space.l, textAlign: 'right' },
  words: { flex: 1 },
}));
