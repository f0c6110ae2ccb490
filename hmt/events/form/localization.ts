// The form's own texts in three languages. A dotted key such as "common.create" names one.
import type { ValueOf } from '@/hmt/core/apiTypes/enumeration';
import { memoizeByKey } from '@/lib/memoizeByKey';

export const Locale = { en: 0, es: 1, vi: 2, 0: 'en', 1: 'es', 2: 'vi' } as const;
export type Locale = Extract<ValueOf<typeof Locale>, number>;

export const defaultLocale: Locale = Locale.en;

const en = {
  common: { announcement: 'Announcement', create: 'create', update: 'update' },
  form_submission: { failed_event: 'Failed to {{action}} event' },
  form_validation: {
    event: {
      announcement_body: 'Check-In Announcement must include a body message',
      announcement_body_long: 'Check-In Announcement body is too long',
      announcement_body_text: 'Check-In Announcement must include a body message',
      announcement_limit: 'Character limit is {{limit}}',
      announcement_title: 'Check-In Announcement must include a title.',
      announcement_title_long: 'Check-In Announcement title is too long (30 max)',
      end_date: 'End date is required',
      group: 'Group is required',
      grouping_id: 'Attendance Grouping is required',
      label_quantity: 'Label quantity is required',
      name: 'Event Name is required',
      owner: 'Owner id is required',
      phone: 'Phone number is too long',
      recur_end_date: 'Repeat until date must be after start date',
      recur_freq_modifier: 'Week of month and day of week are required',
      start_date: 'Start date is required',
      start_time: 'Start time must be before end time',
    },
  },
  recur_frequency: {
    day: 'day',
    day_plural: 'days',
    month: 'month',
    month_plural: 'months',
    week: 'week',
    week_plural: 'weeks',
  },
};

type Bundle = typeof en;

const es: Bundle = {
  common: { announcement: 'Anuncio', create: 'crear', update: 'actualizar' },
  form_submission: { failed_event: 'No se pudo {{action}} el evento' },
  form_validation: {
    event: {
      announcement_body: 'El anuncio de registro debe incluir un mensaje',
      announcement_body_long: 'El mensaje del anuncio de registro es demasiado largo',
      announcement_body_text: 'El anuncio de registro debe incluir un mensaje',
      announcement_limit: 'El límite de caracteres es {{limit}}',
      announcement_title: 'El anuncio de registro debe incluir un título.',
      announcement_title_long: 'El título del anuncio de registro es demasiado largo (máximo 30\u00a0)',
      end_date: 'La fecha de finalización es obligatoria',
      group: 'El grupo es obligatorio',
      grouping_id: 'El grupo de asistencia es obligatorio',
      label_quantity: 'La cantidad de etiquetas es obligatoria',
      name: 'El nombre del evento es obligatorio',
      owner: 'El organizador es obligatorio',
      phone: 'El número de teléfono es demasiado largo',
      recur_end_date: 'La fecha final de repetición debe ser posterior a la fecha de inicio',
      recur_freq_modifier: 'La semana del mes y el día de la semana son obligatorios',
      start_date: 'La fecha de inicio es obligatoria',
      start_time: 'La hora de inicio debe ser anterior a la hora de finalización',
    },
  },
  recur_frequency: {
    day: 'día',
    day_plural: 'días',
    month: 'mes',
    month_plural: 'meses',
    week: 'semana',
    week_plural: 'semanas',
  },
};

const vi: Bundle = {
  common: { announcement: 'Thông báo', create: 'tạo', update: 'cập nhật' },
  form_submission: { failed_event: 'Không thể {{action}} sự kiện' },
  form_validation: {
    event: {
      announcement_body: 'Thông báo điểm danh phải có nội dung',
      announcement_body_long: 'Nội dung thông báo điểm danh quá dài',
      announcement_body_text: 'Thông báo điểm danh phải có nội dung',
      announcement_limit: 'Giới hạn ký tự là {{limit}}',
      announcement_title: 'Thông báo điểm danh phải có tiêu đề.',
      announcement_title_long: 'Tiêu đề thông báo điểm danh quá dài (tối đa 30)',
      end_date: 'Ngày kết thúc là bắt buộc',
      group: 'Nhóm là bắt buộc',
      grouping_id: 'Nhóm điểm danh là bắt buộc',
      label_quantity: 'Số lượng nhãn là bắt buộc',
      name: 'Tên sự kiện là bắt buộc',
      owner: 'Người tổ chức là bắt buộc',
      phone: 'Số điện thoại quá dài',
      recur_end_date: 'Ngày kết thúc lặp lại phải sau ngày bắt đầu',
      recur_freq_modifier: 'Tuần trong tháng và ngày trong tuần là bắt buộc',
      start_date: 'Ngày bắt đầu là bắt buộc',
      start_time: 'Giờ bắt đầu phải trước giờ kết thúc',
    },
  },
  recur_frequency: {
    day: 'ngày',
    day_plural: 'ngày',
    month: 'tháng',
    month_plural: 'tháng',
    week: 'tuần',
    week_plural: 'tuần',
  },
};

/** By locale, and then by the form's namespace. */
export const localizationBundle = {
  en: { manageEvent: en },
  es: { manageEvent: es },
  vi: { manageEvent: vi },
};

interface LabelContext {
  /** The key of the text. */
  label: string;
  /** For its placeholders. A text is looked up as a key first. */
  params?: Record<string, unknown>;
  /** Changes of the finished text. The last one runs first. */
  post?: readonly ((text: string) => string)[];
}

export type Localize = (keyOrContext: string | LabelContext) => string;

/** Gives the key itself if there is no such text. */
export function localizeString(key: string, bundle: object = en): string {
  let found: unknown = bundle;
  for (const part of key.split('.')) found = (found as Record<string, unknown> | undefined)?.[part];
  return (found ?? key) as string;
}

/** Fills placeholders such as "{{limit}}". One without a value stays. */
export const interpolate = (text: string, params: Record<string, unknown> = {}): string =>
  text.replace(/\{\{([^}]*)\}\}/g, (placeholder, name: string) => {
    const value = params[name.trim()];
    return value ? String(value) : placeholder;
  });

export const determineIfIsLabelContext = (value: unknown): value is LabelContext =>
  typeof value === 'object' && value !== null && 'label' in value;

export function localizeContext({ label, params, post = [] }: LabelContext, bundle: object = en): string {
  const values = Object.entries(params ?? {}).map(([name, value]) => [
    name,
    typeof value === 'string' ? localizeString(value, bundle) : value,
  ]);
  const text = interpolate(localizeString(label, bundle), Object.fromEntries(values));
  return post.reduceRight((result, change) => change(result), text);
}

const translateKey = memoizeByKey((key: string) => localizeString(key));

export const translateToEnglish: Localize = keyOrContext =>
  determineIfIsLabelContext(keyOrContext) ? localizeContext(keyOrContext) : translateKey(keyOrContext);
