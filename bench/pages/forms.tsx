// Browser side of the form benchmark: a form of the church-management module with any number of fields.
import { createRoot, type Root } from 'react-dom/client';
import * as z from 'zod/mini';
import { newScreen } from '@/bench/support/inPage';
import { type } from '@/bench/support/typing';
import { defaultTheme, ThemeContext } from '@/hmt/core/host/theme';
import { FormTextInput } from '@/hmt/kit/forms/FormTextInput';
import { getStringValidator } from '@/hmt/kit/forms/getStringValidator';
import { Form } from '@/lib/forms/Form';

let root: Root | undefined;

/** Into the first of that many fields, which are all validated. */
export async function typeInForm(fields: number): Promise<number> {
  root?.unmount();
  root = createRoot(newScreen());
  const names = Array.from({ length: fields }, (_, index) => `field${index}`);
  const required = getStringValidator({ required: true });
  root.render(
    <ThemeContext value={defaultTheme}>
      <Form
        initialValues={Object.fromEntries(names.map(name => [name, 'Choir supper']))}
        onSubmit={() => {}}
        validationSchema={z.object(Object.fromEntries(names.map(name => [name, required])))}
      >
        {names.map(name => (
          <FormTextInput key={name} label={name} name={name} />
        ))}
      </Form>
    </ThemeContext>,
  );
  return type('field0');
}
