import { nameMirror } from '@/app/core/store/nameMirror';

export const HTTP_METHODS = nameMirror(
  'GET',
  'DELETE',
  'PUT',
  'POST',
  'PATCH',
  'OPTIONS',
  'HEAD',
  'CONNECT',
  'TRACE',
);
