// Multipart bodies, for requests that send files among other fields.

export interface FormFile {
  /** The address of a local file. */
  uri: string;
  name: string;
  /** The content type. */
  type: string;
}

export class MultipartForm {
  constructor(readonly fields: Record<string, string | FormFile>) {}
}

/** `readPart` gives the file in the form that the platform's `FormData` takes. */
export async function toFormData<Part>(
  { fields }: MultipartForm,
  readPart: (file: FormFile) => Promise<Part> | Part,
): Promise<FormData> {
  const data = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    data.append(name, typeof value === 'string' ? value : ((await readPart(value)) as never));
  }
  return data;
}
