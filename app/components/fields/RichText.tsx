import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { cleanHtml } from '@/domain/basics/richText';
import translations from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { lazyComponent } from '../look/lazyComponent';
import { Hint } from '../lists/Hint';
import { Skeleton, SkeletonShape } from '../look/Skeleton';
import { useTheme } from '../look/theme';

interface RichTextProps {
  /** HTML, or words. */
  value: string;
  /** The HTML holds the toolbar's formats and nothing else. */
  onChange: (html: string) => void;
  label: string;
  placeholder: string;
}

const { Component: TextEditor } = lazyComponent(
  () => import('./TextEditor'),
  ({ hasFailed, onRetry }) =>
    hasFailed ? (
      <Hint
        icon="offline"
        text={translations.connect_to_the_internet}
        action={{ text: translations.retry, onPress: onRetry }}
      />
    ) : (
      <Skeleton>
        <SkeletonShape height={132} />
      </Skeleton>
    ),
);

/** A text with formats. On phones it is edited in a web view, which needs no connection. */
export function RichText({ value, onChange, label, placeholder }: RichTextProps) {
  const given = useGiven(value);
  const change = (html: string) => onChange(given.take(html));
  return (
    <View style={aroundTools}>
      <TextEditor
        key={given.page}
        html={given.html}
        turn={given.turn}
        onChange={change}
        label={label}
        placeholder={placeholder}
        tools={toolNames()}
        look={useLook()}
        dom={{
          ...inPage,
          onContentProcessDidTerminate: given.beginAnew,
          onRenderProcessGone: given.beginAnew,
        }}
      />
    </View>
  );
}

/** The buttons bring room of their own: the words stand in line with those around them. */
const aroundTools = { marginHorizontal: -8 };

/** A phone's web view is as high as its text. The page around it scrolls. */
const inPage = {
  matchContents: true,
  scrollEnabled: false,
  useExpoDOMWebView: false,
  containerStyle: { flex: 0, minHeight: 190 },
};

/** What the editor is given. It hears of a text that came from elsewhere, not of its own: that may be older than its words. */
function useGiven(value: string) {
  const first = useRef(value);
  const known = useRef(value);
  const [given, setGiven] = useState(() => ({ html: cleanHtml(value), turn: 0, page: 0 }));
  useEffect(() => {
    if (value === known.current) return;
    known.current = value;
    setGiven(({ turn, page }) => ({ html: cleanHtml(value), turn: turn + 1, page }));
  }, [value]);
  const take = (html: string): string => {
    const clean = cleanHtml(html);
    // Written otherwise, it is the same text: nothing was changed.
    known.current = clean === cleanHtml(first.current) ? first.current : clean;
    return known.current;
  };
  /** Phones end the page behind the editor while somebody is in other apps. The next one gets the words as they are now. */
  const beginAnew = () =>
    appState.whenInForeground(() =>
      setGiven(({ page }) => ({ html: cleanHtml(known.current), turn: 0, page: page + 1 })),
    );
  return { ...given, take, beginAnew };
}

const toolNames = () => ({
  bold: { name: translations.text_bold, sign: translations.B },
  italic: { name: translations.text_italic, sign: translations.I },
  underline: { name: translations.text_underline, sign: translations.U },
  strike: { name: translations.text_strikethrough },
  body: { name: translations.text_body },
  bullets: { name: translations.text_bullets },
  numbers: { name: translations.text_numbers },
});

/** Told in plain values: the editor may live in a page of its own. */
function useLook() {
  const { colors, type } = useTheme();
  const { strong, label, accent, tint, link, line } = colors;
  const { fontSize, lineHeight } = type.body;
  return { strong, label, accent, tint, link, line, fontSize: fontSize!, lineHeight: lineHeight! };
}

export type EditorLook = ReturnType<typeof useLook>;
export type EditorTools = ReturnType<typeof toolNames>;
