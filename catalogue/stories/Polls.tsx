/*
 * Builds sample polls and shows them before, during and after answering. A poll is made from a
 * question and its vote counts, then marked as picked or answered, and finally put as a body for
 * its kind into the common notification frame. The helpers return new polls or pass them on, so
 * the three samples can serve several stories.
 */
import type { ReactNode } from 'react';
import { Colors } from '@/app/design/tokens/colors';
import { AttitudePollBody } from '@/app/messages/polls/AttitudePollBody';
import { NotificationPoll } from '@/app/messages/polls/NotificationPoll';
import { OpenResponseBody } from '@/app/messages/polls/OpenResponseBody';
import { type Poll, withSentAnswer } from '@/app/messages/polls/polls';
import { QuestionPollBody } from '@/app/messages/polls/QuestionPollBody';
import { action } from '@/catalogue/engine/action';
import { settings } from '@/catalogue/fixtures/settings';
import { CustomColors } from '@/catalogue/support/CustomColors';

/**
 * The option text doubles as the answer's uuid, which is unique because it is an object key.
 * Counts are text on the answers but a number on the poll: 38, 14 and 30 add up to 82. There must
 * be at least one option, since reduce without a starting value throws on an empty list.
 */
const createPoll = (text: string, votes: Record<string, number>): Poll => ({
  question: { uuid: 'question', text },
  answers: Object.entries(votes).map(([option, count], position) => ({
    uuid: option,
    text: option,
    count: String(count),
    question: 'question',
    position,
    selected: 0,
    response: null,
  })),
  selectedAnswer: null,
  count: Object.values(votes).reduce((sum, count) => sum + count),
  isLoaded: true,
  isSubmitted: false,
});

const walk = createPoll('Where do we walk when the tide allows it?', {
  'To Merrin Light': 38,
  'The five benches, and back by way of the old cannery': 14,
  'Sheep Island': 30,
});
const mood = createPoll('How did you go home yesterday?', {
  Lighter: 52,
  'As I came': 19,
  'With a question': 33,
});
const ask = createPoll('Which question should we talk about?', { 'Write it as you would say it': 0 });

const picked = (poll: Poll): Poll => ({ ...poll, selectedAnswer: poll.answers[0]! });
/**
 * Answers with the first option, like picked above. The response is for open questions and stays
 * null for the others.
 */
const answered = (poll: Poll, response: string | null = null) =>
  withSentAnswer(poll, { uuid: poll.answers[0]!.uuid, response });

const onSelectAnswer = action('onSelectAnswer');
const optionProps = { onSelectAnswer, primaryColor: CustomColors.TENANT_GREEN };

/**
 * The body has to be built from the same poll as the frame, which the three helpers below take
 * care of. Only questions turn on the total of responses.
 */
const inFrame = (poll: Poll, body: ReactNode, displayTotalResponses = false) => (
  <NotificationPoll
    poll={poll}
    settings={settings}
    defaultBgColor={Colors.WHITE}
    displayTotalResponses={displayTotalResponses}
    onSubmitAnswer={action('onSubmitAnswer')}
  >
    {body}
  </NotificationPoll>
);

const question = (poll: Poll) => inFrame(poll, <QuestionPollBody poll={poll} {...optionProps} />, true);
const attitude = (poll: Poll) => inFrame(poll, <AttitudePollBody poll={poll} {...optionProps} />);
const openResponse = (poll: Poll) =>
  inFrame(
    poll,
    <OpenResponseBody
      poll={poll}
      initialHeight={300}
      onSelectAnswer={onSelectAnswer}
      onChangeResponse={action('onChangeResponse')}
    />,
  );

/**
 * The values are functions, so the elements are created when a story is shown and not when the
 * module loads.
 */
export const pollStories = {
  Question: () => question(picked(walk)),
  'Question, sending': () => question({ ...picked(walk), isSubmitting: true }),
  'Question, answered': () => question(answered(walk)),
  Attitude: () => attitude(mood),
  'Attitude, answered': () => attitude(answered(mood)),
  'Open response': () => openResponse(ask),
  'Open response, answered': () => openResponse(answered(ask, 'Why did Zacchaeus pick a sycamore?')),
};
