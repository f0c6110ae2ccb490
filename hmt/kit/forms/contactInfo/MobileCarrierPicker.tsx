import { churchMetaSelectors, useChurchMeta } from '@/hmt/core/records/churchMeta';
import { useModuleSelector } from '@/hmt/core/store/context';
import { FormPickerField, type FormPickerFieldProps } from '@/hmt/kit/forms/FormPickerField';

/** The carriers that can deliver text messages, the large ones first. */
export function MobileCarrierPicker(props: Omit<FormPickerFieldProps, 'items'>) {
  useChurchMeta('mobileCarriers');
  return <FormPickerField {...props} items={useModuleSelector(churchMetaSelectors.groupedMobileCarriers)} />;
}
