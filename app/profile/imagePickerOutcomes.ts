import { nameMirror } from '@/app/core/store/nameMirror';

/** How picking and cropping a picture has ended. */
export const IMAGE_PICKER_OUTCOMES = nameMirror('FINISHED', 'ABANDONED');
