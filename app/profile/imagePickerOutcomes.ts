import { nameMirror } from '@/app/core/store/nameMirror';

/** The possible outcomes of picking and cropping an image. */
export const IMAGE_PICKER_OUTCOMES = nameMirror('FINISHED', 'ABANDONED');
