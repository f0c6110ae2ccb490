import type { ApiResult } from '@/hmt/core/api/types';
import { ApiStatus } from '@/hmt/core/entities/status';
import { Color } from '@/hmt/core/host/colors';
import { useModuleSelector } from '@/hmt/core/store/context';
import { useSubmit } from '@/hmt/kit/hooks/useSubmit';
import { IconButton } from '@/hmt/kit/press/IconButton';
import { Touchable } from '@/hmt/kit/press/Touchable';
import { KitText } from '@/hmt/kit/primitives/KitText';
import { LoadingIndicator } from '@/hmt/kit/primitives/LoadingIndicator';
import { messageCommentModule } from './messageModules';

interface Props {
  messageId: number;
  /** Takes the number of the page. */
  onLoadComments(page: number): Promise<ApiResult>;
}

export function LoadPreviousCommentsButton({ messageId, onLoadComments }: Props) {
  const { paging, status } = useModuleSelector(
    messageCommentModule.getMessageComments.metaSelector({ id: messageId }),
  );
  const [load, isLoading] = useSubmit(onLoadComments);
  if (!paging.nextPage) return null;
  const canLoad = status === ApiStatus.Success || status === ApiStatus.Failure;
  return (
    <Touchable
      activeType="opacity"
      alignSelf="center"
      backgroundColor={Color.cardBackground}
      borderColor={Color.primary}
      borderRadius={16}
      borderWidth={1}
      center
      height={32}
      horizontal
      marginVertical
      onPress={() => {
        if (canLoad) void load(paging.nextPage);
      }}
      paddingHorizontal
      style={{ gap: 8 }}
      testID="loadPrevious"
    >
      {isLoading ? (
        <LoadingIndicator color={Color.primary} variant="inline" />
      ) : (
        <IconButton diameter={16} fill={Color.primary} name="Refresh" />
      )}
      <KitText color={Color.primary} type="text10">
        Load Previous Comments
      </KitText>
    </Touchable>
  );
}
