// Shows a giving statement's PDF, which can be shared.
import { useMutation } from '@apollo/client/react';
import { useLayoutEffect, useState } from 'react';
import { Analytics } from '@/app/core/analytics/analytics';
import { getNetworkStatus } from '@/app/core/store/global';
import { useAppSelector } from '@/app/core/store/hooks';
import { GenerateGivingStatementDownloadUriForUserDocument } from '@/app/giving/graphql/givingDocuments';
import { WithClient } from '@/app/giving/graphql/WithClient';
import { PdfScreen } from '@/app/media/viewers/PdfScreen';
import { getNavigationSettings } from '@/app/navigation/navigation';
import type { ScreenProps } from '@/app/navigation/routes';
import { getOrgKeyFromActiveTenant } from '@/app/tenant/tenant';
import { useMount } from '@/lib/hooks/useMount';
import { ShareIcon } from './ShareIcon';
import { shareFile } from './shareFile';

type Props = ScreenProps<'GivingStatementPDFContainer'>;

export function GivingStatementPDFContainer(props: Props) {
  const isOnline = !!useAppSelector(getNetworkStatus);
  const [isOfflineOnMount] = useState(!isOnline);
  useMount(() =>
    Analytics.saveEvent({
      event: 'ViewSingleGivingStatement',
      attributes: { Source: 'GivingStatementList' },
    }),
  );
  if (isOfflineOnMount) return <PdfScreen uri="" isOfflineOnMount />;
  return (
    <WithClient loading={<PdfScreen uri="" loading />}>
      <GivingStatementPdf {...props} />
    </WithClient>
  );
}

function GivingStatementPdf({ route, navigation }: Props) {
  const { givingStatementKey } = route.params;
  const organizationKey = useAppSelector(getOrgKeyFromActiveTenant);
  const { navBarTintColor } = useAppSelector(getNavigationSettings);
  const [filePath, setFilePath] = useState<string>();
  const [hasPdfFailed, setHasPdfFailed] = useState(false);

  // The address is good for a few minutes, so each opening asks for another one.
  const [generate, { data, error }] = useMutation(GenerateGivingStatementDownloadUriForUserDocument);
  useMount(() => {
    // Its failure arrives as `error`.
    generate({ variables: { givingStatementKey, organizationKey } }).catch(() => {});
  });
  const answer = data?.generateGivingStatementDownloadUriForUser;
  const uri = answer && 'viewUri' in answer ? answer.viewUri : undefined;

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <ShareIcon
          tintColor={navBarTintColor}
          fileUri={filePath}
          onPress={() => filePath && void shareStatement(filePath)}
        />
      ),
    });
  }, [navigation, navBarTintColor, filePath]);

  return (
    <PdfScreen
      uri={uri ?? ''}
      loading={!answer}
      error={!!error || (!!answer && !uri) || hasPdfFailed}
      onLoadComplete={setFilePath}
      onError={() => {
        setHasPdfFailed(true);
        setFilePath(undefined);
      }}
    />
  );
}

function shareStatement(path: string): Promise<void> {
  Analytics.saveEvent({ event: 'ShareSingleGivingStatementStart' });
  return shareFile({
    path,
    name: 'Giving Statement',
    mimeType: 'application/pdf',
    onShareToApp: ({ app = 'Unknown' }) =>
      Analytics.saveEvent({ event: 'ShareSingleGivingStatementConfirm', attributes: { Type: app } }),
    onShareDialogClose: () => Analytics.saveEvent({ event: 'ShareSingleGivingStatementCancel' }),
  });
}
