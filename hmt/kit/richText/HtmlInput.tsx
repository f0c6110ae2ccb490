// The module's rich-text input: an editor, and below it a toolbar and the number of characters.
import {
  type ReactNode,
  type Ref,
  useDeferredValue,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useModalState } from '@/hmt/kit/modal/useModalState';
import { Box } from '@/hmt/kit/primitives/Box';
import { Fade } from '@/hmt/kit/primitives/Fade';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import { keyboard } from '@/platform/keyboard';
import { convertHtmlToText } from './convertHtmlToText';
import { EditorToolbar, type ToolbarAction } from './editor/EditorToolbar';
import type { TextFormat } from './editor/messages';
import { RichTextEditor, type RichTextEditorHandle, type RichTextEditorProps } from './editor/RichTextEditor';
import { LinkInputModal } from './LinkInputModal';
import { type Translate, translateToEnglish } from './localization';

export interface HtmlInputTheme {
  backgroundColor?: string;
  characterCountFont?: string;
  characterCountSize?: number;
  placeholderTextColor?: string;
  textColor?: string;
  /** The text color by default. */
  characterCountColor?: string;
  iconColor?: string;
  iconSelectedColor?: string;
  /** The background color by default, like the toolbar's. */
  textAreaBackgroundColor?: string;
  toolbarBackgroundColor?: string;
}

export const defaultHtmlInputTheme = {
  backgroundColor: '#EEEEEE',
  characterCountFont: 'System',
  characterCountSize: 14,
  placeholderTextColor: 'rgba(102, 102, 102, 0.5)',
  textColor: 'rgba(0, 0, 0, 0.87)',
} satisfies HtmlInputTheme;

export const defaultHtmlInputActions: readonly ToolbarAction[] = [
  'bold',
  'italic',
  'orderedList',
  'unorderedList',
  'keyboard',
];

export interface HtmlInputProps
  extends Omit<RichTextEditorProps, 'initialContent' | 'editorStyle' | 'onSelectionChange'> {
  ref?: Ref<RichTextEditorHandle>;
  /** HTML, read when the input mounts. */
  initialValue?: string;
  /** The text area's height; on Android it grows with its text. */
  height?: number;
  fullWidth?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** By default the toolbar shows while the input is focused. */
  alwaysShowToolbar?: boolean;
  toolbarActions?: readonly ToolbarAction[];
  /** Shows the number of characters beside it. Typing isn't limited. */
  maxCharacterCount?: number;
  /** Gives what lies between the text area and the toolbar. */
  renderDivider?: (isToolbarVisible: boolean) => ReactNode;
  theme?: HtmlInputTheme;
  /** For the link dialog. */
  translate?: Translate;
  /** Both make the editor's page post its messages. */
  messageQueueType?: 'postMessage' | 'navigationState';
}

export function HtmlInput({
  ref,
  initialValue = '',
  height = 128,
  fullWidth = true,
  containerStyle,
  alwaysShowToolbar = false,
  toolbarActions = defaultHtmlInputActions,
  maxCharacterCount,
  renderDivider,
  theme,
  translate = translateToEnglish,
  onChange,
  onFocus,
  onBlur,
  ...props
}: HtmlInputProps) {
  const colors: HtmlInputTheme & typeof defaultHtmlInputTheme = { ...defaultHtmlInputTheme, ...theme };
  const editor = useRef<RichTextEditorHandle>(null);
  useImperativeHandle(ref, () => editor.current!);
  useEffect(() => keyboard.subscribeToVisibility(isVisible => isVisible || editor.current?.blur()), []);

  const { isFocused, handleFocus, handleBlur } = useFocusWithin(onFocus, onBlur);
  const [activeFormats, setActiveFormats] = useState<TextFormat[]>([]);
  const [html, setHtml] = useState(initialValue);
  const linkModal = useModalState();
  const isToolbarVisible = alwaysShowToolbar || isFocused;

  return (
    <Box fullWidth={fullWidth} style={containerStyle}>
      <RichTextEditor
        {...props}
        ref={editor}
        editorStyle={{
          color: colors.textColor,
          placeholderColor: colors.placeholderTextColor,
          backgroundColor: colors.textAreaBackgroundColor ?? colors.backgroundColor,
          minHeight: height,
        }}
        initialContent={initialValue}
        onBlur={handleBlur('editor')}
        onChange={newHtml => {
          if (maxCharacterCount !== undefined) setHtml(newHtml);
          onChange?.(newHtml);
        }}
        onFocus={handleFocus('editor')}
        onSelectionChange={setActiveFormats}
      />
      {renderDivider?.(isToolbarVisible)}
      <Fade
        alignItems="center"
        backgroundColor={colors.toolbarBackgroundColor ?? colors.backgroundColor}
        height={isToolbarVisible ? undefined : 0}
        horizontal
        in={isToolbarVisible}
        justifyContent="space-between"
        onBlur={handleBlur('toolbar')}
        onFocus={handleFocus('toolbar')}
      >
        <EditorToolbar
          actions={toolbarActions}
          activeFormats={activeFormats}
          activeIconColor={colors.iconSelectedColor}
          editor={editor}
          iconColor={colors.iconColor}
          onLinkPress={linkModal.onOpen}
        />
        {maxCharacterCount !== undefined && (
          <CharacterCount colors={colors} html={html} maximum={maxCharacterCount} />
        )}
      </Fade>
      <LinkInputModal
        isVisible={linkModal.isVisible}
        onClose={linkModal.onClose}
        onLinkInserted={async (text, address) => {
          // On a phone, a closing modal gives the focus back, which would take it from the editor.
          await linkModal.onClose();
          editor.current?.insertLink(text, address);
        }}
        translate={translate}
      />
    </Box>
  );
}

type Part = 'editor' | 'toolbar';

/** The focus moves between the editor and the toolbar, without leaving the input. */
function useFocusWithin(onFocus?: () => void, onBlur?: () => void) {
  const [isFocused, setIsFocused] = useState(false);
  const focusedParts = useRef(new Set<Part>());
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  const leave = useStableCallback(() => {
    setIsFocused(false);
    onBlur?.();
  });
  const handleFocus = (part: Part) => () => {
    clearTimeout(leaving.current);
    focusedParts.current.add(part);
    if (isFocused) return;
    setIsFocused(true);
    onFocus?.();
  };
  const handleBlur = (part: Part) => () => {
    focusedParts.current.delete(part);
    clearTimeout(leaving.current);
    // The other part may be about to report the focus.
    if (focusedParts.current.size === 0) leaving.current = setTimeout(leave, 100);
  };
  return { isFocused, handleFocus, handleBlur };
}

interface CountProps {
  html: string;
  maximum: number;
  colors: HtmlInputTheme;
}

function CharacterCount({ html, maximum, colors }: CountProps) {
  // Long texts take a while to convert, which typing doesn't wait for.
  const count = convertHtmlToText(useDeferredValue(html)).length;
  return (
    <KitText
      color={colors.characterCountColor ?? colors.textColor}
      fontSize={colors.characterCountSize}
      paddingRight="sm"
      style={{ fontFamily: colors.characterCountFont }}
    >
      {`${count}/${maximum}`}
    </KitText>
  );
}
