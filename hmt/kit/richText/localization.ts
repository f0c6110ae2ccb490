// The texts of the link dialog. A dotted key such as "link_input_modal.title" names one.

/** By locale, and then by the module's namespace. */
export const localizationBundle = {
  en: {
    rncomponents: {
      link_input_modal: {
        title: 'Insert Link',
        description: 'Insert a URL or Email Address',
        text: 'Text (Optional)',
        url_or_email: 'URL or Email Address',
        cancel: 'Cancel',
        insert: 'Insert',
      },
    },
  },
  es: {
    rncomponents: {
      link_input_modal: {
        title: 'Insertar enlace',
        description: 'Insertar una URL o una dirección de correo electrónico',
        text: 'Texto (opcional)',
        url_or_email: 'URL o dirección de correo electrónico',
        cancel: 'Cancelar',
        insert: 'Insertar',
      },
    },
  },
  vi: {
    rncomponents: {
      link_input_modal: {
        title: 'Chèn liên kết',
        description: 'Chèn một URL hoặc địa chỉ email',
        text: 'Văn bản (Tùy chọn)',
        url_or_email: 'URL hoặc địa chỉ email',
        cancel: 'Hủy',
        insert: 'Chèn',
      },
    },
  },
};

export type Translate = (key: string) => string;

/** Gives the key itself if there is no such text. */
export const translateToEnglish: Translate = key => {
  let found: unknown = localizationBundle.en.rncomponents;
  for (const part of key.split('.')) found = (found as Record<string, unknown> | undefined)?.[part];
  return typeof found === 'string' ? found : key;
};
