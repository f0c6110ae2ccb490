import type { OptionsContext } from '@/app/core/store/feature';
import { backHeader } from '@/app/navigation/screenOptions';
import { ShareIcon } from './ShareIcon';

/** The header of a statement's PDF. Its share button is off until the screen has the file. */
export const statementHeader = (context: OptionsContext<'GivingStatementPDFContainer'>) => ({
  ...backHeader(context.route.params.screenTitle || 'Giving Statement')(context),
  headerRight: () => <ShareIcon tintColor={context.bars.navBarTintColor} />,
});
