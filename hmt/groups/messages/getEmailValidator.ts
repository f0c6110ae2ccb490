import * as z from 'zod/mini';
import { getStringValidator } from '@/hmt/kit/forms/getStringValidator';

interface Options {
  invalidMessage?: string;
  requiredMessage?: string;
  required?: boolean;
}

/** For a form's e-mail address. */
export const getEmailValidator = ({
  invalidMessage = 'Invalid email',
  requiredMessage = 'Email is required',
  required = true,
}: Options = {}) =>
  getStringValidator({ required, requiredMessage }).check(
    z.refine(value => {
      const address = typeof value === 'string' ? value.trim() : '';
      return address === '' || z.regexes.email.test(address);
    }, invalidMessage),
  );
