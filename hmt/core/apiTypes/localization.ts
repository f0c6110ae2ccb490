// The texts of the server's codes, in three languages. A dotted key such as "state.us.ca" names a text.
import { mergeDeep } from '@/hmt/core/store/mergeDeep';
import { memoizeByKey } from '@/lib/memoizeByKey';

interface Texts {
  [key: string]: string | Texts;
}

const states = {
  au: {
    act: 'Australian Capital Territory',
    nsw: 'New South Wales',
    nt: 'Northern Territory',
    qld: 'Queensland',
    sa: 'South Australia',
    tas: 'Tasmania',
    vic: 'Victoria',
    wa: 'Western Australia',
  },
  ca: {
    ab: 'Alberta',
    bc: 'British Columbia',
    lb: 'Labrador',
    mb: 'Manitoba',
    nb: 'New Brunswick',
    nf: 'Newfoundland',
    ns: 'Nova Scotia',
    nu: 'Nunavut',
    nw: 'North West Terr.',
    on: 'Ontario',
    pe: 'Prince Edward Is.',
    qc: 'Quebec',
    sk: 'Saskatchewan',
    yu: 'Yukon',
  },
  us: {
    ak: 'Alaska',
    al: 'Alabama',
    ar: 'Arkansas',
    as: 'American Samoa',
    az: 'Arizona',
    ca: 'California',
    co: 'Colorado',
    ct: 'Connecticut',
    dc: 'District Of Columbia',
    de: 'Delaware',
    fl: 'Florida',
    fm: 'Federated States Of Micronesia',
    ga: 'Georgia',
    gu: 'Guam',
    hi: 'Hawaii',
    ia: 'Iowa',
    id: 'Idaho',
    il: 'Illinois',
    in: 'Indiana',
    ks: 'Kansas',
    ky: 'Kentucky',
    la: 'Louisiana',
    ma: 'Massachusetts',
    md: 'Maryland',
    me: 'Maine',
    mh: 'Marshall Islands',
    mi: 'Michigan',
    mn: 'Minnesota',
    mo: 'Missouri',
    mp: 'Northern Mariana Islands',
    ms: 'Mississippi',
    mt: 'Montana',
    nc: 'North Carolina',
    nd: 'North Dakota',
    ne: 'Nebraska',
    nh: 'New Hampshire',
    nj: 'New Jersey',
    nm: 'New Mexico',
    nv: 'Nevada',
    ny: 'New York',
    oh: 'Ohio',
    ok: 'Oklahoma',
    or: 'Oregon',
    pa: 'Pennsylvania',
    pr: 'Puerto Rico',
    pw: 'Palau',
    ri: 'Rhode Island',
    sc: 'South Carolina',
    sd: 'South Dakota',
    tn: 'Tennessee',
    tx: 'Texas',
    ut: 'Utah',
    va: 'Virginia',
    vi: 'Virgin Islands',
    vt: 'Vermont',
    wa: 'Washington',
    wi: 'Wisconsin',
    wv: 'West Virginia',
    wy: 'Wyoming',
  },
} satisfies Texts;

/** Only what differs from the English names, as for Vietnamese. */
const spanishStates = {
  au: {
    act: 'Territorio de la Capital Australiana',
    nsw: 'Nueva Gales del Sur',
    nt: 'Territorio del Norte',
    sa: 'Australia Meridional',
    wa: 'Australia Occidental',
  },
  ca: {
    bc: 'Columbia Británica',
    nb: 'Nuevo Brunswick',
    nf: 'Terranova',
    ns: 'Nueva Escocia',
    nw: 'Territorios del Noroeste',
    pe: 'Isla del Príncipe Eduardo',
    yu: 'Yukón',
  },
  us: {
    as: 'Samoa Americana',
    dc: 'Distrito de Columbia',
    fm: 'Estados Federados de Micronesia',
    hi: 'Hawái',
    la: 'Luisiana',
    mh: 'Islas Marshall',
    mi: 'Míchigan',
    mo: 'Misuri',
    mp: 'Islas Marianas del Norte',
    ms: 'Misisipi',
    nc: 'Carolina del Norte',
    nd: 'Dakota del Norte',
    nh: 'Nuevo Hampshire',
    nj: 'Nueva Jersey',
    nm: 'Nuevo México',
    ny: 'Nueva York',
    or: 'Oregón',
    pa: 'Pensilvania',
    pw: 'Palaos',
    sc: 'Carolina del Sur',
    sd: 'Dakota del Sur',
    vi: 'Islas Vírgenes',
    wv: 'Virginia Occidental',
  },
} satisfies Texts;

const vietnameseStates = {
  au: {
    act: 'Lãnh thổ Thủ đô Úc',
    nt: 'Lãnh thổ Bắc Úc',
    sa: 'Nam Úc',
    wa: 'Tây Úc',
  },
  us: {
    as: 'Samoa thuộc Mỹ',
    dc: 'Đặc khu Columbia',
    mh: 'Quần đảo Marshall',
    mp: 'Quần đảo Bắc Mariana',
    nc: 'Bắc Carolina',
    nd: 'Bắc Dakota',
    sc: 'Nam Carolina',
    sd: 'Nam Dakota',
    vi: 'Quần đảo Virgin',
    wv: 'Tây Virginia',
  },
} satisfies Texts;

const english: Texts = {
  state: states,
  state_enum: states,
  individual_enum: {
    family_position: {
      primary_contact: 'Primary Contact',
      spouse: 'Spouse',
      child: 'Child',
      other: 'Other',
    },
    gender: { male: 'Male', female: 'Female', not_specified: 'Not Specified' },
    marital_status: {
      married: 'Married',
      single: 'Single',
      widowed: 'Widowed',
      divorced: 'Divorced',
      separated: 'Separated',
    },
  },
  state_title: { province: 'Province', state: 'State', state_territory: 'State/Territory' },
};

/** With the English texts that the language has none for. */
const withStates = (names: Texts) => ({ api_types: mergeDeep(english, { state: names, state_enum: names }) });

/** By locale and namespace. */
export const localizationBundle: Record<'en' | 'es' | 'vi', { api_types: Texts }> = {
  en: { api_types: english },
  // Marked as pure, so that a bundle without the other languages leaves their texts out.
  es: /* @__PURE__ */ withStates(spanishStates),
  vi: /* @__PURE__ */ withStates(vietnameseStates),
};

export type Translate = (key: string) => string;

/** The key itself when it has no text. */
export const translateToEnglish: Translate = memoizeByKey(key => {
  let text: string | Texts | undefined = english;
  for (const part of key.split('.')) {
    text = typeof text === 'object' && Object.hasOwn(text, part) ? text[part] : undefined;
  }
  return typeof text === 'string' ? text : key;
});
