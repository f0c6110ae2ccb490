// HOC that keeps a list's last rows above the keyboard.
import { type ComponentType, useEffect, useState } from 'react';
import type { ScrollViewProps } from 'react-native';
import { DeviceUtil } from '@/platform/device';
import { keyboard } from '@/platform/keyboard';

const defaults: ScrollViewProps = {
  keyboardDismissMode: 'interactive',
  // Else the first press on what a search has found would only send the keyboard away.
  keyboardShouldPersistTaps: 'handled',
  showsVerticalScrollIndicator: true,
  automaticallyAdjustContentInsets: false,
  removeClippedSubviews: false,
};

export function withKeyboardInset<
  Props extends Pick<ScrollViewProps, 'contentInset' | 'contentContainerStyle'>,
>(List: ComponentType<Props>): ComponentType<Props> {
  return function KeyboardInsetList(props: Props) {
    const [height, setHeight] = useState(0);
    useEffect(() => keyboard.subscribe({ willShow: setHeight, willHide: () => setHeight(0) }), []);
    const { top = 0, bottom = 0 } = props.contentInset ?? {};
    const inset = { ...defaults, ...props, contentInset: { top, bottom: height || bottom } };
    // Android's scroll views have no content inset.
    return DeviceUtil.os === 'android' && height > 0 ? (
      <List {...inset} contentContainerStyle={[props.contentContainerStyle, { paddingBottom: height }]} />
    ) : (
      <List {...inset} />
    );
  };
}
