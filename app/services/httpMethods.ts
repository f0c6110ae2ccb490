import { nameMirror } from '@/app/shell/nameMirror';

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
