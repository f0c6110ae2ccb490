import type { RefObject } from 'react';
import type { ViewProps } from 'react-native';
import { useTheme } from '@/hmt/core/host/theme';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { Box } from '@/hmt/kit/primitives/Box';
import { type IconName, KitIcon } from '@/hmt/kit/primitives/KitIcon';
import { MIN_TOUCH_SIZE } from '@/hmt/kit/style/sizes';
import { keyboard } from '@/platform/keyboard';
import { type TextFormat, textFormats } from './messages';
import type { RichTextEditorHandle } from './RichTextEditor';

/** "keyboard" hides the keyboard. */
export type ToolbarAction = TextFormat | 'link' | 'keyboard';

const buttons: Record<ToolbarAction, { icon: IconName; label: string }> = {
  bold: { icon: 'Bold', label: 'Bold' },
  italic: { icon: 'Italic', label: 'Italic' },
  orderedList: { icon: 'ListNumbered', label: 'Numbered list' },
  unorderedList: { icon: 'ListBulleted', label: 'Bulleted list' },
  link: { icon: 'Link', label: 'Insert link' },
  keyboard: { icon: 'Keyboard', label: 'Hide keyboard' },
};

const isFormat = (action: ToolbarAction): action is TextFormat =>
  (textFormats as readonly string[]).includes(action);

interface Props {
  editor: RefObject<RichTextEditorHandle | null>;
  actions: readonly ToolbarAction[];
  activeFormats: readonly TextFormat[];
  iconColor?: string;
  activeIconColor?: string;
  onLinkPress(): void;
}

export function EditorToolbar({
  editor,
  actions,
  activeFormats,
  iconColor,
  activeIconColor,
  onLinkPress,
}: Props) {
  const { colors } = useTheme();
  const run = (action: ToolbarAction) => {
    if (isFormat(action)) editor.current?.toggleFormat(action);
    else if (action === 'link') onLinkPress();
    else {
      editor.current?.blur();
      keyboard.dismiss();
    }
  };
  return (
    <Box
      accessibilityRole="toolbar"
      horizontal
      // Only browsers know this one: a click leaves the focus in the editor.
      {...({ onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() } as ViewProps)}
    >
      {actions.map(action => {
        const isActive = isFormat(action) && activeFormats.includes(action);
        return (
          <Touchable
            key={action}
            accessibilityLabel={buttons[action].label}
            activeType="opacity"
            center
            height={MIN_TOUCH_SIZE}
            onPress={() => run(action)}
            width={MIN_TOUCH_SIZE}
            {...(isFormat(action) && { accessibilityRole: 'checkbox', 'aria-checked': isActive })}
          >
            <KitIcon
              fill={isActive ? (activeIconColor ?? colors.primary) : (iconColor ?? colors.primaryText)}
              height={20}
              name={buttons[action].icon}
              width={20}
            />
          </Touchable>
        );
      })}
    </Box>
  );
}
