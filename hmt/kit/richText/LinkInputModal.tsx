import { useState } from 'react';
import { useModalAction } from '@/hmt/kit/buttons/modalAction';
import { TextField } from '@/hmt/kit/inputs/TextField';
import { useTextInputRef } from '@/hmt/kit/inputs/textInputRef';
import { Modal } from '@/hmt/kit/modal/Modal';
import { Box } from '@/hmt/kit/primitives/Box';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { useStableCallback } from '@/lib/hooks/useStableCallback';
import type { Translate } from './localization';

/** What a user types as an address, as the URL of a link. */
export function getLinkUrl(input: string): string {
  const address = input.trim();
  if (/^(https?|mailto|tel):/i.test(address)) return address;
  return /^[^\s/@]+@[^\s/@]+$/.test(address) ? `mailto:${address}` : `https://${address}`;
}

interface Props {
  isVisible: boolean;
  translate: Translate;
  onLinkInserted(text: string, address: string): void;
  onClose(): void;
}

const emptyLink = { text: '', address: '' };

export function LinkInputModal({ isVisible, translate, onLinkInserted, onClose }: Props) {
  const [link, setLink] = useState(emptyLink);
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setLink(emptyLink);
  }
  const addressField = useTextInputRef();
  const t = (name: string) => translate(`link_input_modal.${name}`);

  const hasAddress = link.address.trim() !== '';
  const submit = useStableCallback(() => {
    if (!hasAddress) return;
    onLinkInserted(link.text.trim(), getLinkUrl(link.address));
    onClose();
  });
  const insert = useModalAction({ text: t('insert'), disabled: !hasAddress, onPress: submit }, [
    hasAddress,
    submit,
    translate,
  ]);
  const cancel = useModalAction({ text: t('cancel'), onPress: onClose }, [onClose, translate]);
  return (
    <Modal
      isVisible={isVisible}
      onClose={onClose}
      primaryAction={insert}
      secondaryAction={cancel}
      title={t('title')}
      variant="popup"
    >
      <Box paddingBottom="lg" paddingHorizontal style={{ gap: 12 }}>
        <Box>
          <KitText accessibilityRole="header" align="center" type="text6">
            {t('title')}
          </KitText>
          <KitText align="center" type="text9">
            {t('description')}
          </KitText>
        </Box>
        <TextField
          hideCloseButton
          label={t('text')}
          nextField={addressField}
          onChangeText={text => setLink({ ...link, text })}
          value={link.text}
          variant="box"
        />
        <TextField
          autoCapitalize="none"
          autoCorrect={false}
          hideCloseButton
          inputRef={addressField}
          keyboardType="email-address"
          label={t('url_or_email')}
          onChangeText={address => setLink({ ...link, address })}
          onSubmitEditing={submit}
          value={link.address}
          variant="box"
        />
      </Box>
    </Modal>
  );
}
