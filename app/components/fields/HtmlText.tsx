import { useMemo } from 'react';
import { Platform, View, type TextStyle } from 'react-native';
import { parseHtml, type Block, type Mark, type Piece } from '@/domain/basics/richText';
import { openAddress } from '@/platform/openAddress';
import { AppText, HeaderText } from '../look/texts';
import { themedStyles, type TypeName } from '../look/theme';

const markStyles: Record<Mark, TextStyle> = {
  // Bold uses its own font: phones can't derive a bold style from the regular one.
  bold: {},
  italic: { fontStyle: 'italic' },
  underline: { textDecorationLine: 'underline' },
  strike: { textDecorationLine: 'line-through' },
};

const headings: TypeName[] = ['sheetTitle', 'sheetTitle', 'section'];

/** Displays HTML with the app's own text styles. Scripts in it never run. */
export function HtmlText({ html }: { html: string }) {
  const styles = useStyles();
  const blocks = useMemo(() => parseHtml(html).filter(({ pieces }) => pieces.length > 0), [html]);
  return (
    <View style={styles.whole}>
      {blocks.map((block, place) => (
        <HtmlBlock key={place} block={block} isFirst={place === 0} />
      ))}
    </View>
  );
}

function HtmlBlock({ block, isFirst }: { block: Block; isFirst: boolean }) {
  const { kind, level = 1, place, pieces } = block;
  const styles = useStyles();
  if (kind === 'heading') {
    return (
      <HeaderText type={headings[level - 1]} style={!isFirst && styles.heading}>
        {pieces.map(({ text }) => text).join('')}
      </HeaderText>
    );
  }
  const words = pieces.map((piece, at) => <HtmlPiece key={at} piece={piece} />);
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

function HtmlPiece({ piece: { text, marks, link } }: { piece: Piece }) {
  if (marks.length === 0 && !link) return text;
  return (
    <AppText
      type={marks.includes('bold') ? 'strongBody' : 'body'}
      color={link && 'link'}
      style={[link && markStyles.underline, ...marks.map((mark) => markStyles[mark])]}
      {...(link && linkProps(link))}
    >
      {text}
    </AppText>
  );
}

/** In browsers, a real link, which also works with the keyboard. */
const linkProps = (address: string): object =>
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
