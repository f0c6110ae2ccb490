import type { ReactNode } from 'react';
import { FormScrollView } from '@/hmt/kit/forms/FormScrollView';
import { extraScrollStyle } from '@/hmt/kit/primitives/ScreenScrollView';

interface Props {
  header?: ReactNode;
  children: ReactNode;
}

export const ManageEventFormLayout = ({ header, children }: Props) => (
  <>
    {header}
    <FormScrollView contentContainerStyle={contentStyle} keyboardShouldPersistTaps="handled">
      {children}
    </FormScrollView>
  </>
);

const contentStyle = [extraScrollStyle, { gap: 24, paddingHorizontal: 16, paddingTop: 24 }];
