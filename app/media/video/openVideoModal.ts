// Opens the video player for an item, or for one of its video properties.
import { showModalRoute, type VideoModalParams } from '@/app/navigation/navigation';

export const openVideoModal = (params: VideoModalParams) => showModalRoute('VideoModalScreen', params);
