import { type ComponentType, type ReactNode, useState } from 'react';
import { newUuid } from '@/platform/uuid';
import { useModalState } from './useModalState';

/** What `useModal` gives its component. */
export interface OpenedModalProps {
  isVisible: boolean;
  onClose(): void;
  onOpen?(): void;
}

type OwnProps<Props> = Omit<Props, 'isVisible' | 'onOpen' | 'onClose'>;

/**
 * One modal: place `render()` in the tree once, and call `open` when it is wanted. The component gets the props that
 * it was opened with, and over them those that it is rendered with.
 */
export function useModal<Props extends OpenedModalProps>(Component: ComponentType<Props>) {
  const { isVisible, onOpen, onClose, props } = useModalState<OwnProps<Props>>();
  const [key] = useState(newUuid);
  const render = (extraProps?: Partial<OwnProps<Props>> & { onClose?: () => void }): ReactNode => {
    const close = () => {
      onClose();
      extraProps?.onClose?.();
    };
    const all = { isVisible, onOpen, ...props, ...extraProps, onClose: close } as unknown as Props;
    return <Component key={key} {...all} />;
  };
  return { render, open: onOpen, close: onClose, isVisible };
}
