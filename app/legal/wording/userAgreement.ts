// The wording of the user agreement. It is a sample: each statement says what the app does, says what it doesn't do,
// or leaves a blank for the operator.
import { urls } from '@/app/legal/links';
import { address, b, bi, blank, i, li, link, p, preamble, section, subtitle } from './blocks';

/**
 * In lower case for use within a sentence. The list in furtherTerms makes its own link to the same
 * page, because there the words open an item and need a capital.
 */
const privacyPolicy = link('privacy policy', urls.privacyPolicy);
/**
 * Stands for the group of companies in about, liability and arbitration. Each sentence supplies
 * its own "its" or "The" in front.
 */
const companies = link('list of companies', urls.companies);
const developerTerms = link('developer terms', urls.developerTerms);
const organizationAgreements = link('agreements for organizations', urls.organizationAgreements);
const optOutForm = link('opt-out form', urls.optOutForm);
/**
 * Shared by closing, responsibility and aboutYou. The addresses for opting out and for
 * infringements occur once each and are built where they are used.
 */
const careEmail = address(urls.careEmail);

/**
 * These three labels open a paragraph or item and say whom it addresses, hence the colon. Within a
 * sentence the code writes i('Individuals') without one; using the label there would give "For
 * Individuals: the contracting company is".
 */
const individuals = i('Individuals:');
const organizations = i('Organizations:');
const developers = i('Developers:');

/**
 * Ends in a colon that announces three kinds of use. useByIndividuals holds one and otherUses two,
 * so they have to come directly after this section, and the number has to match them.
 */
export const opening = section(
  'WENDREL USER AGREEMENT',
  ...preamble(
    'It outlines an agreement between the operator of this app and its users.',
    urls.userAgreementArchive,
  ),
  p('Welcome to your church’s app.'),
  p(
    `The app asks you to accept this agreement when you register. ${blank('say from when, and whom, it binds')}`,
  ),
  p('It speaks of three kinds of use:'),
);

/**
 * Defines “Individual”, “you” and “Account”, which later sections rely on. Terms are in italics
 * and quotation marks where they are defined, and mostly without the marks afterwards.
 */
export const useByIndividuals = li([
  b('Use by individuals.'),
  'A person who uses the app or the site',
  address(urls.home),
  'is an',
  i('“Individual”'),
  'here, and is called',
  i('“you”'),
  'below. Their profile is their',
  i('“Account”'),
  'in this text.',
]);

/**
 * A list of blocks, to be spread where it is placed. Together with useByIndividuals it makes up
 * the three kinds that opening announces.
 */
export const otherUses = [
  li([
    b('Use by organizations.'),
    'A church that publishes its content in the app is an',
    i('“Organization”'),
    'here.',
  ]),
  li([
    b('Use by developers.'),
    'Somebody who builds on a platform such as',
    address(urls.developerPlatform),
    'is a',
    i('“Developer”'),
    `here. ${blank('say whether you offer one')}`,
  ]),
];

/**
 * The sentence on arbitration is cut into two bold pieces so that the link can stand between them
 * as a piece of its own. "If they do" depends on the answer in the blank before it, and the
 * arbitration section has to give the same answer.
 */
export const furtherTerms = [
  p(['The app and the servers behind it are together called the', i('“Services”.')]),
  p([
    'Please note:',
    b(`${blank('say whether disputes go to arbitration')} If they do, the`),
    optOutForm,
    b('is the way to decline it.'),
  ]),
  p('Further documents may apply:'),
  li([link('Privacy policy', urls.privacyPolicy)]),
  li([organizations, b('see the'), organizationAgreements, blank('say which of them apply')]),
  li([developers, b('see the'), developerTerms, 'and the', link('page for developers', urls.developers)]),
  p('Please read these documents before you register. You can find this one again in the app’s settings.'),
  p(
    `The app can ask you to accept the terms when you sign in. ${blank('say how you announce a change, and when it takes effect')}`,
  ),
];

/**
 * The comma after “Wendrel” and the one after “us” sit inside the italic pieces. The pieces carry
 * no spaces at their ends, so the gaps come from joining them, and a comma passed as a separate
 * piece would stand apart from its word. Individuals and organizations each get their own blank
 * because their contracting companies may differ.
 */
export const about = section(
  'ABOUT WENDREL',
  p(bi('Who runs this app.')),
  p([
    'Wendrel is a made-up company that stands for the app’s operator. The',
    link('about page', urls.about),
    'is a placeholder too.',
  ]),
  p([
    'The words',
    i('“Wendrel”,'),
    'as well as',
    i('“we”'),
    'and',
    i('“us”,'),
    'mean that operator and those on its',
    companies,
    blank('name the companies of your group'),
  ]),
  p([
    'For',
    i('Individuals'),
    `the contracting company is ${blank('name it, by country')}, and for`,
    i('Organizations'),
    `it is ${blank('name it, by country')}.`,
  ]),
);

/**
 * Only a heading with a one-line summary; the details are in the sections signingUp, closing and
 * payments. p() gets its single piece in an array here and without one in about, so both forms
 * have to keep working.
 */
export const account = section(
  'YOUR ACCOUNT',
  p([bi('How a profile is opened and closed, and what the app has to do with money.')]),
);

/**
 * Pieces of one sentence, not blocks. They have to be spread inside p([...]), whereas otherUses
 * and furtherTerms are spread among the arguments of a section.
 */
export const howToSignUp = [
  'You open an',
  i('“Account”'),
  'with your mobile number, a security code, your name and your e-mail address.',
];

export const signingUp = section(
  'SIGNING UP',
  p([...howToSignUp, link('This article', urls.helpCreatingAccount), 'shows how.']),
);

/**
 * Used both as the title of recurringPayments and as the reference to it in closing, so the two
 * can't drift apart. It has to be declared above closing, which reads it while the module loads; a
 * const read before its declaration throws.
 */
const recurringPaymentsHeading = 'Recurring payments';

/**
 * Deleting a profile leaves gifts that repeat untouched, since they live on the giving page. The
 * word "below" requires recurringPayments to be shown after this section.
 */
export const closing = section(
  'CLOSING YOUR ACCOUNT',
  p([
    'You can delete your profile in the settings, as',
    link('this article', urls.helpClosingAccount),
    'shows, or ask',
    careEmail,
    'for help. The app doesn’t stop gifts that you have set up elsewhere: see',
    i(recurringPaymentsHeading),
    'below.',
  ]),
);

/**
 * The statements follow from one fact: paying happens on the giving page. The app therefore has no
 * place to link or choose a method, and shows its kind and last digits only as part of a recorded
 * gift.
 */
export const payments = section(
  'MAKING PAYMENTS',
  p('The app takes no payments. Giving opens your church’s own page, under that page’s terms.'),
  subtitle('Linking or unlinking a payment method'),
  p('No card or bank account can be linked in the app.'),
  subtitle('Choosing a payment method'),
  p('You choose how to pay on the giving page, not in the app.'),
  p('The app never sees a full card or account number.'),
  p('It can show the kind of method and its last digits beside a gift that was recorded for you.'),
  p(blank('if you also run the giving page, add its terms here')),
);

/**
 * The total described here never adds currencies together. With gifts of 300 in one currency and
 * 200 in another, the year shows 300, not 500. Whatever computes that total and this sentence have
 * to change together.
 */
export const recurringPayments = section(
  recurringPaymentsHeading,
  p(['The app can’t set up, change or stop a gift that repeats, here called a', i('“Recurring Payment”.')]),
  p([
    b('Accepting this agreement authorizes no payment. Ask the giving page how to'),
    link('pause', urls.helpPausingSchedule),
    b('or'),
    link('cancel', urls.helpCancellingSchedule),
  ]),
  p('Signing out or removing the app has no effect on such a gift.'),
  p('The app doesn’t remind you before one is due.'),
  subtitle('Fees for individuals'),
  p(`The app has no purchases or subscriptions. ${blank('name any fee that you charge')}`),
  p('Your mobile carrier may charge for data and text messages.'),
  subtitle('Currency'),
  p(
    'The app shows each gift in the currency in which it was recorded, and converts nothing. A yearly total covers only the currency with the largest amount.',
  ),
);

/**
 * The second list narrows the first. A wrong date counts as an error, for example, but a date that
 * is off by one day because of the time zone doesn't. Each list is a single sentence, with "or" or
 * "and" in its last item, so new items go before that one.
 */
export const responsibility = section(
  'UNAUTHORIZED PAYMENTS AND ERRORS',
  p('Since the app moves no money, it can only show a gift wrongly.'),
  p(['An', i('“Error”'), 'in this sense is one of these:']),
  li([
    'a gift is shown that you didn’t make, here called an',
    i('“Unauthorized Payment”'),
    'whatever its cause,',
  ]),
  li('a gift is shown with a wrong amount, date or fund,'),
  li('or a statement doesn’t agree with your gifts.'),
  p('These are not errors of the app:'),
  li('a new gift that appears only after you refresh the list,'),
  li('a gift that is still processing,'),
  li('a gift that failed,'),
  li('a refund that is listed as an entry of its own,'),
  li('a date that differs by a day because of the time zone,'),
  li('a gift to another church, which is shown only there,'),
  li('and a gift that your church hasn’t recorded under your profile.'),
  p(['To report an error, ask your church or write to', careEmail, blank('say by when')]),
  p(blank('say how you look into an error, and what you do about it')),
);

/**
 * A title without any blocks, so section() has to accept none.
 */
export const otherTerms = section('OTHER LEGAL TERMS');

/**
 * The kinds of message match the list under "Communication" in the privacy policy's use section. A
 * new kind has to be added in both places.
 */
export const communications = section(
  'ELECTRONIC COMMUNICATIONS',
  p(['Text messages, e-mails and notifications are together called', i('“Communications”'), 'here.']),
  p(
    'You get a text message for each sign-in, an e-mail to verify your address, your church’s notifications if you allow them, and messages about your groups, events, check-in and serving.',
  ),
  p(blank('say whether legal notices are sent this way, and how people withdraw their consent')),
);

/**
 * Apart from the sentence on whom it concerns, the content is left to the operator, so the section
 * grants and limits nothing until the blanks are filled in.
 */
export const liability = section(
  'INDEMNIFICATION AND LIMITATION OF LIABILITY',
  p(['This section concerns the operator and those on its', companies, blank('say who else it covers')]),
  subtitle('Indemnification'),
  p(blank('say whether, and for what, users must indemnify you')),
  subtitle('Limitation of liability'),
  p(blank('say for which losses you are liable, and up to what amount')),
  p(blank('say which liability the law doesn’t let you limit')),
);

export const warranties = section(
  'DISCLAIMER OF WARRANTY AND RELEASE',
  subtitle('No warranty'),
  p([b(blank('state which warranties you give and which you exclude'))]),
  p('Much of the app works offline, and may then show content that is out of date.'),
  subtitle('Release'),
  p(blank('say whether you are released from disputes between users and their church')),
);

/**
 * The first paragraph says that nothing here is agreed, and the part on opting out is worded with
 * "would" to match. An operator who fills in the blanks has to rewrite both, or the text denies
 * its own terms. The hearing place is asked for twice, once for individuals and once for
 * organizations.
 */
export const arbitration = section(
  'AGREEMENT TO ARBITRATE',
  p([b('This sample contains no agreement to arbitrate. The headings below only show where one would go.')]),
  p([
    individuals,
    'if something is wrong, first',
    link('send us a request', urls.helpRequest),
    'about it. What stays unresolved is called a',
    i('“Dispute”'),
    'below.',
  ]),
  subtitle('The agreement'),
  p([`${blank('say which disputes go to arbitration')} The`, companies, 'names the possible parties.']),
  subtitle('Class and representative actions'),
  p([b(blank('say whether users may bring claims together'))]),
  subtitle('Procedure'),
  p(blank('name the arbitration provider and its rules')),
  p(blank('say how a claim begins')),
  p(blank('say how the arbitrator is chosen')),
  p([individuals, blank('name the place of their hearing')]),
  p([organizations, blank('name the place of their hearing')]),
  p(blank('say whether the decision is final')),
  subtitle('Costs'),
  p(['For', i('Individuals'), blank('say who bears the costs')]),
  subtitle('If a part is invalid'),
  p(blank('say what remains of this section then')),
  subtitle('Opting out'),
  p([
    'If there is such an agreement,',
    i('Individuals'),
    'would decline it by writing to',
    address(urls.optOutEmail),
    'with the',
    optOutForm,
    'filled in.',
    blank('give the deadline'),
  ]),
  subtitle('Future changes'),
  p(blank('say how changes to this section apply to earlier disputes')),
);

/**
 * The uploads named under "Your content" are what the license blank has to cover. Notes and
 * filled-in blanks are excluded because they stay on the phone, as interactiveFeatures in the
 * privacy policy also says.
 */
export const intellectualProperty = section(
  'INTELLECTUAL PROPERTY',
  subtitle('The operator’s property'),
  p([
    'The operator’s names and logos are its',
    i('“Marks”,'),
    'and the app’s code is the',
    i('“Software”.'),
    blank('say who owns them'),
  ]),
  p(['Personal data is not the subject of this section. The', privacyPolicy, 'deals with it.']),
  p('Talks, pictures and texts in the app are published by your church.'),
  p('The app lets you download audio, to listen to it in the app without a connection.'),
  p(blank('state the license under which people use the app')),
  p(['For', i('Organizations'), 'and', i('Developers'), blank('state their licenses')]),
  p('What users must not do:'),
  li(blank('state your rule on copying')),
  li(blank('state your rule on changing or studying the software')),
  li(blank('state your rule on reselling')),
  li(blank('state your rule on automated access')),
  li(blank('state your rule on using your marks')),
  subtitle('Your content'),
  p('You can upload pictures, answer polls, and publish messages, comments, events and needs in groups.'),
  p('Your personal notes and filled-in blanks are not uploaded.'),
  p(blank('state the license that you need for what people upload')),
  p([organizations, blank('state the license for their content')]),
  p(['If something in the app infringes your rights, write to', address(urls.infringementEmail)]),
);

/**
 * Only two things count as checked: the number, by a code, and the e-mail address, by a link. A
 * name or birth date is taken as entered. The sentence about ids in analytics events repeats what
 * the privacy policy says under collection, so both have to change together.
 */
export const aboutYou = section(
  'YOUR INFORMATION, PRIVACY AND SECURITY',
  subtitle('Information about you and others'),
  p(
    'The app checks your mobile number by a code and your e-mail address by a link. It checks nothing else that you enter.',
  ),
  p([
    'Both',
    i('Individuals'),
    'and',
    i('Organizations'),
    'can enter details about other people, such as family members.',
  ]),
  p(blank('say what permission they need for that')),
  subtitle('De-identified and aggregated data'),
  p(
    `Analytics events are not anonymous: they carry the ids of your device and identity. ${blank('say how you use data once those are removed')}`,
  ),
  subtitle('Personal data'),
  p(['The', privacyPolicy, 'lists what the app sends, and to whom.']),
  p([
    'This agreement and the',
    privacyPolicy,
    `are separate documents. ${blank('say which prevails where they disagree')}`,
  ]),
  p([
    'Advice on',
    link('keeping personal data safe', urls.keepingDataSafe),
    'is available from consumer agencies.',
  ]),
  subtitle('Account security'),
  p([
    'Whoever gets a',
    i('“Security Code”'),
    'for your number can sign in as you, so',
    link('keep it safe', urls.keepingDataSafe),
    'and tell',
    careEmail,
    'if you suspect misuse.',
  ]),
  p(
    'The app normally stays signed in until you sign out, so whoever can unlock your phone can see your profile.',
  ),
);

/**
 * Blocks without a section title of their own, to be spread into a section. Most of the items are
 * general advice, but the one on gift cards states that the app never asks for them, and has to
 * remain true.
 */
export const fraud = [
  subtitle('A warning about fraud'),
  p('People do pose as churches and their leaders. These habits help:'),
  li([b('Keep your code.'), 'Type it only into the app.']),
  li([b('Check the address.'), 'Look at the giving page’s address before you enter a card.']),
  li([b('Take your time.'), 'Be wary of a request that can’t wait an hour.']),
  li([b('Call back.'), 'Use a number that you already have, not the one in the message.']),
  li([b('Refuse gift cards.'), 'The app never asks for them.']),
  li([b('Read your statements.'), 'Compare them with your bank’s.']),
  li([b('Tell somebody.'), 'Others in your church may have had the same message.']),
  p([
    'Consumer agencies publish',
    link('scam alerts', urls.scamAlerts),
    'and take',
    link('complaints', urls.complaints),
  ]),
];

/**
 * Like fraud, a list of blocks without a title. The label in front of a paragraph changes who
 * "you" is: after the one for organizations it means the church, although useByIndividuals defines
 * it as the individual.
 */
export const generalTerms = [
  subtitle('Other people’s services and sites'),
  p([
    'Web pages, video players and other apps that this app opens are',
    i('“Outside Services”.'),
    'They contact their own servers and have their own terms.',
  ]),
  p([organizations, 'you choose which of them your content links to.']),
  p([
    developers,
    'an',
    i('“Integration”'),
    'would fall under the',
    developerTerms,
    'and the',
    link('rules for data', urls.developerTerms),
    'in them.',
  ]),
  subtitle('Suspension and termination'),
  p(blank('say when you may suspend or close an account')),
  p(blank('say which terms outlast its closing')),
  subtitle('Governing law'),
  p(blank('name the governing law')),
  subtitle('Identity checks'),
  p(`The app asks for no identity documents. ${blank('say whether you make other checks')}`),
  subtitle('What the app is not'),
  p('The app processes no payments and transmits no money.'),
  p('It holds no funds for you or your church.'),
  p('It gives no financial, tax or legal advice.'),
  p(blank('say whether you act as anybody’s agent')),
  subtitle('Information about others'),
  p(
    `Groups and events can show you other people’s contact details. ${blank('say what these may be used for')}`,
  ),
  subtitle('Severability'),
  p(blank('say what happens when one of these terms is invalid')),
  subtitle('No waiver'),
  p(blank('say what it means when you don’t enforce a term')),
  subtitle('Rights of others'),
  p(blank('say whether anybody but the parties gets rights from this agreement')),
  subtitle('Assignment'),
  p(blank('say who may transfer this agreement')),
];

/**
 * Also a list to be spread, even though it holds just a subtitle and one paragraph.
 */
export const entireAgreement = [
  subtitle('The entire agreement'),
  p([
    'The',
    link('legal portal', urls.legalCentre),
    'and the',
    organizationAgreements,
    `hold the related documents. ${blank('say which of them make up the entire agreement')}`,
  ]),
];

/**
 * A bare string, unlike otherTerms, which is already a section. Whoever uses it has to build the
 * section around it.
 */
export const miscellaneousHeading = 'MISCELLANEOUS';
