import { UnavailableScreen } from '@/hmt/kit/shell/UnavailableScreen';

export const GroupEventDetailsScreen = () => <UnavailableScreen />;
