import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { cleanHtml } from '@/domain/basics/richText';
import translations from '@/i18n/translations';
import { appState } from '@/platform/appState';
import { fieldFontSize } from '../look/fieldFontSize';
import { lazyComponent } from '../look/lazyComponent';
import { Hint } from '../lists/Hint';
import { Skeleton, SkeletonShape } from '../look/Skeleton';
import { useTheme } from '../look/theme';

interface RichTextProps {
  /** HTML or plain text. */
  value: string;
  /** Called with HTML that contains only the toolbar's formats. */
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

/** A text editor with formats. On phones it runs in a web view, which also works offline. */
export function RichText({ value, onChange, label, placeholder }: RichTextProps) {
  const editorText = useEditorText(value);
  const change = (html: string) => onChange(editorText.receiveHtml(html));
  return (
    <View style={toolbarMargin}>
      <TextEditor
        key={editorText.page}
        html={editorText.html}
        turn={editorText.turn}
        onChange={change}
        label={label}
        placeholder={placeholder}
        tools={toolNames()}
        look={useEditorColors()}
        dom={{
          ...webViewProps,
          onContentProcessDidTerminate: editorText.reload,
          onRenderProcessGone: editorText.reload,
        }}
      />
    </View>
  );
}

/** Aligns the text with its surroundings, as the toolbar buttons have their own margin. */
const toolbarMargin = { marginHorizontal: -8 };

/** On phones, the web view grows with its text, and the page around it scrolls. */
const webViewProps = {
  matchContents: true,
  scrollEnabled: false,
  useExpoDOMWebView: false,
  containerStyle: { flex: 0, minHeight: 190 },
};

/**
 * Decides which text the editor gets. Texts that the editor itself has sent aren't passed back to it: the
 * user may have typed on since.
 */
function useEditorText(value: string) {
  const first = useRef(value);
  const known = useRef(value);
  const [given, setGiven] = useState(() => ({ html: cleanHtml(value), turn: 0, page: 0 }));
  useEffect(() => {
    if (value === known.current) return;
    known.current = value;
    setGiven(({ turn, page }) => ({ html: cleanHtml(value), turn: turn + 1, page }));
  }, [value]);
  /** Cleans the HTML that the editor has sent, and remembers it, so that it isn't passed back. */
  const receiveHtml = (html: string): string => {
    const clean = cleanHtml(html);
    // The same text with different HTML isn't a change.
    known.current = clean === cleanHtml(first.current) ? first.current : clean;
    return known.current;
  };
  /**
   * The system may end the web view while the app is in the background. The new one starts with the current
   * text.
   */
  const reload = () =>
    appState.whenInForeground(() =>
      setGiven(({ page }) => ({ html: cleanHtml(known.current), turn: 0, page: page + 1 })),
    );
  return { ...given, receiveHtml, reload };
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

/** Plain values, because they are sent to the editor's web view. */
function useEditorColors() {
  const { colors, type } = useTheme();
  const { strong, label, accent, tint, link, line } = colors;
  const { fontSize, lineHeight } = type.body;
  return {
    strong,
    label,
    accent,
    tint,
    link,
    line,
    fontSize: fieldFontSize(fontSize),
    lineHeight: lineHeight!,
  };
}

export type EditorColors = ReturnType<typeof useEditorColors>;
export type EditorTools = ReturnType<typeof toolNames>;
