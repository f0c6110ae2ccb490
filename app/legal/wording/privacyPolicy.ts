// The wording of the privacy policy. It is a sample: each statement says what the app does, says what it doesn't do,
// or leaves a blank for the operator.
import { urls } from '@/app/legal/links';
import { address, b, blank, li, link, p, preamble, section } from './blocks';

/**
 * Built once and used in rights, europeanTransfers, access and contact, so a new urls.privacyEmail
 * reaches each of them together.
 */
export const privacyEmail = address(urls.privacyEmail);

/**
 * Worded to sit in mid-sentence, after "See" or "in", so it starts in lower case and carries no
 * punctuation.
 */
const contactSection = link('the contact section', urls.privacyContact);

/**
 * Finishes a sentence that already gave the e-mail address, as in "e-mail … or write to …". It
 * brings the closing full stop, so it has to be the last piece of its paragraph. Because blank()
 * is interpolated here, its result must stay plain text; an object would be printed as "[object
 * Object]".
 */
const byPost = `or write to ${blank('give your postal address and telephone number')}.`;

/**
 * preamble() yields a list of blocks, so it is spread into the arguments that follow the title.
 */
export const opening = section(
  'Privacy Policy',
  ...preamble('It describes what this app does with personal data.', urls.privacyPolicyArchive),
);

export const who = section(
  'WHO WE ARE',
  p(
    `“Wendrel” and “we” stand for the operator of this app. ${blank('name your companies and where they have offices')}`,
  ),
  p([
    'We run an app that churches fill with their own content. Our',
    link('about page', urls.about),
    'says more.',
  ]),
);

/**
 * The blank about consent matters because, as principles says, the app signs in anonymously and
 * sends events even for people who never register.
 */
export const scope = section(
  'You trust this app with details about yourself.',
  p([
    'This policy is about the app and the servers that it talks to. Our site is',
    address(urls.home),
    blank('say whether the policy also covers it'),
  ]),
  p([
    'Personal data means anything that is about you, or can be traced to you or your phone. The',
    link('user agreement', urls.userAgreement),
    'covers the use of the app itself.',
  ]),
  p(
    `The app asks you to accept this policy when you register. ${blank('say what counts as consent for people who never register')}`,
  ),
  p(
    'The app can open other people’s web pages and apps. What you enter there goes to them, and this policy doesn’t cover it.',
  ),
);

/**
 * Closes a paragraph in both principles and security. In each, the string before it ends in "See",
 * so the two have to stay next to each other.
 */
const securityPage = link('our security page', urls.security);

/**
 * "Three things" counts the labelled paragraphs below: trust, transparency and security. Adding or
 * dropping one means changing the number too.
 */
export const principles = section(
  'PRINCIPLES',
  p('Three things are worth knowing first.'),
  p([b('Trust:'), 'You can read, listen and watch without giving your name or number.']),
  p([
    b('Transparency:'),
    'Even then the app is not silent. It signs in anonymously, and sends analytics events and crash reports.',
  ]),
  p([b('Security:'), `${blank('state the principles by which you protect data')} See`, securityPage]),
);

/**
 * Sorted by source: what people enter, what the phone sends, and what the church or the install
 * link supplies. A new field in sign-in requests, analytics events or crash reports has to be
 * added here. The person's position also has a section of its own, so the two must agree.
 */
export const collection = section(
  'HOW DATA IS COLLECTED',
  p('Some data you enter yourself, and some the app sends by itself.'),
  p([
    b('What you provide.'),
    'Your mobile number, name and e-mail address, and, if you add them, your birth date, mailing address and pictures. Also your bookmarks, your answers to polls, and what you enter about groups, events, check-in and serving, which may be about your family and others.',
  ]),
  p([
    b('What is sent automatically.'),
    'Sign-in requests, anonymous ones too, carry your phone’s maker, model, system, identifiers and time zone and, if you allowed it, its position. Analytics events say what you open, play and do and what you search for, be it a church or the name of somebody in your group, with the ids of your device, identity and church record; crash reports carry your recent actions in the app, which can include profile details and your position.',
  ]),
  p([
    'The app itself uses no cookies to track you, but web pages and video players inside it may set their own. See',
    link('the cookie notice', urls.cookieNotice),
  ]),
  p([
    b('What comes from others.'),
    'Your church’s records supply your gifts, statements, family, groups and schedules. If you installed the app through a link, an attribution service may tell it which church that link was for.',
  ]),
);

/**
 * The list items complete the sentence "You may receive". Each ends in a comma, and the last
 * starts with "and" and ends in a full stop, so a new item belongs before the last one.
 */
export const use = section(
  'HOW DATA IS USED',
  p('The app uses your data to sign you in and to show what belongs to you and your church.'),
  p([b('Communication:'), 'You may receive']),
  li('a text message with a security code when you sign in or change your number,'),
  li('an e-mail that asks you to verify your address,'),
  li('your church’s notifications, in the categories that you have left on,'),
  li('and messages about your groups, events, check-in and serving.'),
  p([b('Support:'), `The app has no support chat. ${blank('say how your support uses personal data')}`]),
  p([
    b('Improving the app:'),
    'Crash reports and analytics events show where the app fails and which parts are used.',
  ]),
  p([
    b('Protection:'),
    `Security codes and tokens keep others out of your profile. ${blank('say whether you use data to detect fraud or abuse')}`,
  ]),
  p([
    b('Marketing:'),
    `The app has no advertising of its own. ${blank('say whether you send marketing messages')}`,
  ]),
  p([
    b('Analysis and reports:'),
    blank('say which reports are made from analytics events, and who sees them'),
  ]),
);

/**
 * These items are separate statements, not parts of one sentence, so their order can change
 * without touching the punctuation.
 */
const recipients = [
  li('Your church, and its members where its groups, events and teams show your details to them.'),
  li('The services that deliver notifications and receive analytics events and crash reports.'),
  li('Video and map services, which their embedded players and maps contact directly.'),
  li(blank('name your other processors and related companies')),
  li(blank('say when you disclose data to authorities')),
];

/**
 * The spread hands over the intro and five items as six blocks. Passing the array itself would
 * give section() a single nested argument.
 */
export const sharing = section(
  'HOW DATA IS SHARED',
  p('Data from the app can reach these recipients:'),
  ...recipients,
);

/**
 * Whatever replaces the second blank has to be a full sentence, because "See" starts a new one in
 * the same string.
 */
export const transfers = section(
  'INTERNATIONAL TRANSFERS',
  p(blank('name the countries in which your servers and processors keep data')),
  p([
    `${blank('name the safeguards for transfers between them')} See`,
    contactSection,
    'for questions about this.',
  ]),
);

export const frameworkSite = address(urls.framework);
export const frameworkParticipants = address(urls.frameworkParticipants);

/**
 * An operator who does take part in a framework has to replace the first paragraph as well as fill
 * in the second, or the two contradict each other.
 */
export const frameworkBasics = [
  p('This sample claims no membership of any privacy framework.'),
  p(
    blank(
      'say whether you take part in a framework for transfers from the EU or Switzerland to the United States',
    ),
  ),
];

/**
 * The blanks that begin "if you do" refer back to the question at the end of frameworkBasics, so
 * that list has to stay in front of them.
 */
export const frameworks = section(
  'EU-US AND SWISS-US PRIVACY FRAMEWORKS',
  ...frameworkBasics,
  p(blank('if you do, say how you answer for data that you pass on')),
  p(blank('if you do, name the authority that supervises you')),
  p([
    'A framework describes itself on its own site,',
    frameworkSite,
    'and lists its participants at',
    frameworkParticipants,
  ]),
  p([
    `${blank('say whether it offers binding arbitration')} Its rules would be at`,
    address(urls.frameworkAnnex),
  ]),
);

/**
 * "If you allow it" governs the whole sentence. A use of the position that doesn't depend on the
 * permission would need a sentence of its own.
 */
export const position = section(
  'YOUR POSITION',
  p(
    'If you allow it, your position is sent with church searches and sign-in requests, shows how far away places are and where you are on a map, goes to a map service when you ask for directions, and can be part of a crash report. You can withdraw the permission in your phone’s settings.',
  ),
);

/**
 * Holds only while the app has no such sign-in. Adding one also outdates howToSignUp in the user
 * agreement, which names the mobile number and code as the way in.
 */
export const otherSignIns = section(
  'SIGNING IN THROUGH OTHER SERVICES',
  p('The app has no sign-in through social networks or other services.'),
);

/**
 * The filled-in blanks are what people write in the app, not the placeholders that blank() makes.
 * The user agreement repeats that they aren't uploaded, under intellectualProperty.
 */
export const interactiveFeatures = section(
  'INTERACTIVE FEATURES',
  p(
    'Answers to polls are sent with the id of your device. Others can see your group messages, comments and answers to invitations, with your name. Personal notes and filled-in blanks stay on your phone.',
  ),
);

export const contests = section('CONTESTS AND SWEEPSTAKES', p('The app has no contests and no sweepstakes.'));

/**
 * The link's contents are spelled out for the case that the operator runs the giving page. Another
 * parameter on that link has to be named here.
 */
export const payments = section(
  'PAYMENT PARTNERS',
  p(
    'The app takes no payments: giving opens your church’s own page. If we run that page, the link tells it the id of your identity, your church and campus, and where in the app you pressed it. The app only shows the gifts that are on record for you.',
  ),
);

/**
 * "On a phone" limits the statement about tokens: it promises nothing for other platforms.
 */
export const security = section(
  'SECURITY',
  p([`${blank('describe how you secure your servers')} See`, securityPage]),
  p(
    'On a phone, the app keeps your sign-in tokens in secure storage and masks them in crash reports. It doesn’t encrypt the rest of what it stores, such as your profile, latest gifts and notes.',
  ),
);

/**
 * Two lifetimes are told apart. After signing out, for example, bookmarks and gifts are gone from
 * the phone, while notes, messages and downloads are still there.
 */
export const retention = section(
  'RETENTION',
  p(
    `Notes, messages and downloads stay on your phone until you delete them or the app; bookmarks and gifts leave it when you sign out. ${blank('say how long your servers keep each kind of data')}`,
  ),
);

export const rights = section(
  'YOUR RIGHTS',
  p([`${blank('say how people stop marketing messages, if you send any')} Requests go to`, privacyEmail]),
  p('Depending on where you live, the law may let you:'),
  li('see your data and get a copy of it,'),
  li('have it corrected or deleted,'),
  li('and restrict its use or object to it.'),
  p(['To ask for any of this, write to', privacyEmail, 'or see', contactSection, 'for other ways.']),
  p(blank('say how you check who is asking, and how soon you answer')),
  p(['To complain, write to', privacyEmail, blank('name the authority that also takes complaints')]),
);

/**
 * A single paragraph, so children takes it without a spread, unlike the list in frameworkBasics.
 */
export const childrenBasics = p([
  `The app doesn’t check anybody’s age, and family check-in handles children’s names and details. ${blank('say how you treat children under 13, and whether COPPA applies to you')} Parents find us in`,
  contactSection,
  'of this policy.',
]);

export const ageOfMajority = p(blank('name the lowest age at which somebody may create a profile'));

/**
 * Reads urls.parentalControls by index, so it needs at least three entries. With fewer, address()
 * would receive undefined; a fourth would not be shown.
 */
export const children = section(
  'CHILDREN',
  childrenBasics,
  p([
    'The app has no parental controls. Parents could turn to a service such as',
    address(urls.parentalControls[0]),
    address(urls.parentalControls[1]),
    'or',
    address(urls.parentalControls[2]),
    blank('replace these made-up addresses, or remove them'),
  ]),
  ageOfMajority,
);

export const europe = section(
  'For users in the EEA and Switzerland',
  p(blank('name the controller of these users’ data, and say whether you act for their church')),
);

/**
 * Each purpose has its own blank, since the basis can differ. Religious belief stands apart
 * because European data protection law treats it as a special category, with stricter conditions
 * than ordinary profile data.
 */
export const legalBasis = section(
  'Legal basis for users in the EEA and Switzerland',
  p('The legal basis may differ by purpose:'),
  li(`Sign-in and profile: ${blank('name the basis')}`),
  li(`Analytics and crash reports: ${blank('name the basis')}`),
  li(`Your position: ${blank('name the basis')}`),
  li(`Data that shows a religious belief, as belonging to a church can: ${blank('name the basis')}`),
);

/**
 * "Its form" means the form of the body asked about in the first blank. If the answer is that
 * there is none, the address has nothing to refer to.
 */
export const arbitrationOfClaims = p([
  `${blank('say whether an independent body hears unresolved complaints')} Its form would be at`,
  address(urls.arbitrationClaims),
  blank('say who bears the cost'),
]);

/**
 * "These countries" are the ones in the title of europeanTransfers, so the paragraph needs a
 * heading that names them.
 */
export const europeanTransferTerms = p([
  `${blank('say on which terms data leaves these countries')} See`,
  contactSection,
  'to ask for those terms.',
]);

export const europeanTransfers = section(
  'TRANSFERS FROM THE EEA AND SWITZERLAND',
  europeanTransferTerms,
  p([
    'Our',
    link('list of companies', urls.companies),
    'names who may receive it. Send questions to',
    privacyEmail,
    byPost,
  ]),
  arbitrationOfClaims,
);

/**
 * “Edit Profile” is quoted as the name of a place in the app, so it has to follow if that name
 * changes.
 */
export const access = section(
  'ACCESS, CORRECTION AND REMOVAL',
  p([
    'You can change your details under “Edit Profile” and close your profile in the settings. For anything else, write to',
    privacyEmail,
    'or read',
    link('the section on choices', urls.privacyChoices),
  ]),
  p(blank('say within how many days you answer such a request')),
  p(
    `Your church keeps records of its own. ${blank('say what remains on your servers after a profile is closed')}`,
  ),
);

export const choices = section(
  'YOUR CHOICES',
  p(
    'You can stay signed out, choose your notification categories, and refuse any permission that the app asks for. Only the features that need it then stop working.',
  ),
  p('The app has no switch for analytics events or crash reports.'),
);

/**
 * The three blanks build on each other: "they" is first the places and then the rights, so the
 * order has to stay.
 */
export const furtherRights = section(
  'FURTHER RIGHTS',
  p('Some places give their residents further rights:'),
  li(blank('name the places whose laws apply to you')),
  li(blank('list the rights that they add')),
  li(blank('say how people use them')),
);

/**
 * True because the wording consists of constants in the app's own code. Loading it from a server
 * would make the first sentence wrong.
 */
export const updates = section(
  'UPDATES TO THIS POLICY',
  p(
    `This text is part of the app, and changes only when the app is updated. ${blank('say how you announce a change')}`,
  ),
);

export const contact = section(
  'HOW TO CONTACT US',
  p('For questions about your church’s content or its records of you, ask your church.'),
  p(blank('name the person who is responsible for data protection')),
  p(['For questions about this policy, e-mail', privacyEmail, byPost]),
);
