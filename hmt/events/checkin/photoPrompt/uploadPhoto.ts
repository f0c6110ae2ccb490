import { individualModule } from '@/hmt/core/records/individualModule';
import type { ModuleThunk } from '@/hmt/core/store/state';
import { MultipartForm } from '@/platform/http/multipart';

/** Takes the URI of a local JPEG. Resolves to whether the person has the photo now, or there was none to send. */
export const uploadPhoto =
  (individualId: number, imageUri?: string): ModuleThunk<Promise<boolean>> =>
  async dispatch => {
    if (!imageUri) return true;
    const data = new MultipartForm({ photo: { uri: imageUri, type: 'image/jpeg', name: 'photo.jpg' } });
    const { error } = await dispatch(individualModule.updatePhoto.execute, { id: individualId, data });
    return !error;
  };
