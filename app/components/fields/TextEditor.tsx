'use dom';

import { Editor } from '@tiptap/core';
import { Bold } from '@tiptap/extension-bold';
import { Document } from '@tiptap/extension-document';
import { HardBreak } from '@tiptap/extension-hard-break';
import { Italic } from '@tiptap/extension-italic';
import { BulletList } from '@tiptap/extension-list/bullet-list';
import { ListItem } from '@tiptap/extension-list/item';
import { ListKeymap } from '@tiptap/extension-list/keymap';
import { OrderedList } from '@tiptap/extension-list/ordered-list';
import { Paragraph } from '@tiptap/extension-paragraph';
import { Strike } from '@tiptap/extension-strike';
import { Text } from '@tiptap/extension-text';
import { Underline } from '@tiptap/extension-underline';
import { UndoRedo } from '@tiptap/extensions/undo-redo';
import { Selection } from '@tiptap/pm/state';
import type { DOMProps } from 'expo/dom';
import { useEffect, useReducer, useRef, useState } from 'react';
import { keepSpaces } from '@/domain/basics/richText';
import { useAppFonts } from '@/platform/fonts';
import { fallbackFonts } from '@/platform/fonts.types';
import { addMissingFunctions } from '@/platform/oldWebViews';
import { iconPaths, type IconName } from '../look/iconPaths';
import type { EditorColors, EditorTools } from './RichText';

interface TextEditorProps {
  html: string;
  /** Changes when `html` was set from outside. The editor then replaces its text. */
  turn: number;
  onChange: (html: string) => void;
  label: string;
  placeholder: string;
  tools: EditorTools;
  look: EditorColors;
  dom?: DOMProps;
}

// No nested lists: the toolbar has no button for them.
const Entry = ListItem.extend({ content: 'paragraph' });

const formats = [
  ...[Document, Paragraph, Text, HardBreak, Bold, Italic, Underline, Strike],
  ...[BulletList, OrderedList, Entry, ListKeymap, UndoRedo],
];

/** The editor itself. It is a web page, on phones too, so it can't use the app's store or theme. */
export default function TextEditor(props: TextEditorProps) {
  addMissingFunctions();
  const { label, placeholder, look, tools } = props;
  const { place, editor } = useEditor(props);
  useAppFonts();
  return (
    <div className="rich-text">
      <style>{editorCss(look)}</style>
      <Toolbar editor={editor} tools={tools} label={label} />
      <div className="page">
        {(!editor || editor.isEmpty) && (
          <div aria-hidden className="placeholder">
            {placeholder}
          </div>
        )}
        <div ref={place} />
      </div>
    </div>
  );
}

/** Creates the editor. The returned `place` is the ref of its element. */
function useEditor({ html, turn, onChange, label }: TextEditorProps) {
  const place = useRef<HTMLDivElement>(null);
  const [editor, setEditor] = useState<Editor | null>(null);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const latestOnChange = useRef(onChange);
  useEffect(() => {
    latestOnChange.current = onChange;
  });
  useEffect(() => {
    const newEditor = new Editor({
      element: place.current!,
      extensions: formats,
      content: html,
      // Typing "3. May was fine" must not start a list.
      enableInputRules: false,
      enablePasteRules: false,
      editorProps: { attributes: { role: 'textbox', 'aria-multiline': 'true', 'aria-label': label } },
      onTransaction: redraw,
      onUpdate: ({ editor: changed }) => void latestOnChange.current(keepSpaces(changed.getHTML())),
    });
    // The toolbar may be used before the text was clicked. What is typed then belongs at the end.
    const { state, view } = newEditor;
    view.dispatch(state.tr.setSelection(Selection.atEnd(state.doc)));
    setEditor(newEditor);
    return () => newEditor.destroy();
    // Create the editor once. From then on, it holds the text.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  useEffect(() => {
    if (turn > 0) editor?.commands.setContent(html, { emitUpdate: false });
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [turn]);
  return { place, editor };
}

interface ToolbarProps {
  editor: Editor | null;
  tools: EditorTools;
  label: string;
}

const icons: Partial<Record<keyof EditorTools, IconName>> = {
  strike: 'strike',
  body: 'body',
  bullets: 'list',
  numbers: 'numbers',
};

/** True if the selected text has the tool's format. */
function isToolActive(editor: Editor, tool: keyof EditorTools): boolean {
  const [bullets, numbers] = [editor.isActive('bulletList'), editor.isActive('orderedList')];
  if (tool === 'bullets') return bullets;
  if (tool === 'numbers') return numbers;
  return tool === 'body' ? !bullets && !numbers : editor.isActive(tool);
}

/** Applies a tool of the toolbar to the selected text, or removes its format. */
function applyTool(editor: Editor, tool: keyof EditorTools) {
  const chain = editor.chain().focus();
  if (tool === 'bullets') chain.toggleBulletList().run();
  else if (tool === 'numbers') chain.toggleOrderedList().run();
  else if (tool === 'body') chain.clearNodes().run();
  else chain.toggleMark(tool).run();
}

function Toolbar({ editor, tools, label }: ToolbarProps) {
  return (
    <div role="group" aria-label={label} className="tools">
      {(Object.keys(tools) as (keyof EditorTools)[]).map((tool) => {
        const { name, sign } = tools[tool] as { name: string; sign?: string };
        const icon = icons[tool];
        return (
          <button
            key={tool}
            type="button"
            aria-label={name}
            aria-pressed={editor !== null && isToolActive(editor, tool)}
            className={tool}
            // Keep the focus in the text, so that a phone's keyboard stays open.
            onMouseDown={(event) => event.preventDefault()}
            onClick={() => editor && applyTool(editor, tool)}
          >
            {icon ? (
              <svg aria-hidden width="20" height="20" viewBox="0 0 24 24">
                <path d={iconPaths[icon]} />
              </svg>
            ) : (
              sign
            )}
          </button>
        );
      })}
    </div>
  );
}

const face = (name: string) => `Montserrat_${name}, ${fallbackFonts}`;

const editorCss = ({ strong, label, accent, tint, link, line, fontSize, lineHeight }: EditorColors) => `
  body { margin: 0; }
  .rich-text { flex: 1; min-width: 0; font: ${fontSize}px/${lineHeight}px ${face('400Regular')}; color: ${strong}; }
  .rich-text .page { position: relative; margin: 0 8px; }
  .rich-text .placeholder { position: absolute; inset: 0; color: ${label}; pointer-events: none; }
  .rich-text .ProseMirror { position: relative; min-height: 132px; outline: none; white-space: break-spaces;
    overflow-wrap: anywhere; caret-color: ${accent}; }
  .rich-text p { margin: 0; }
  .rich-text ul, .rich-text ol { margin: 4px 0; padding-left: 24px; }
  .rich-text strong { font-family: ${face('600SemiBold')}; font-weight: 600; }
  .rich-text .tools { display: flex; flex-wrap: wrap; margin-bottom: 8px;
    padding-bottom: 4px; border-bottom: 1px solid ${line}; }
  .rich-text button { width: 44px; height: 44px; padding: 0; border: 0; background: none; color: ${link};
    font: 16px ${face('400Regular')}; border-radius: 12px; cursor: pointer; }
  .rich-text button:focus-visible { outline: 2px solid ${accent}; outline-offset: -2px; }
  .rich-text button[aria-pressed=true] { background: ${tint}; }
  .rich-text .bold { font-family: ${face('700Bold')}; font-weight: 700; }
  .rich-text .italic { font-style: italic; }
  .rich-text .underline { text-decoration: underline; }
  .rich-text path { fill: none; stroke: ${link}; stroke-width: 2; stroke-linecap: round; stroke-linejoin: round; }
  .rich-text svg { display: block; margin: auto; }
`;
