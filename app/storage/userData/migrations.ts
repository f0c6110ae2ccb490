// All migrations of the user database, in execution order.
import type { Migration } from './migration';
import { notes } from './migrations/20151123185634_notes';
import { blanks } from './migrations/20151125142527_blanks';
import { favorites } from './migrations/20151125144427_favorites';
import { blanksOfProperties } from './migrations/20160125163615_blanksOfProperties';
import { messages } from './migrations/20160126111542_messages';
import { readFlag } from './migrations/20160126150600_readFlag';
import { questions } from './migrations/20160303110800_questions';
import { inboxIndices } from './migrations/20160306210000_inboxIndices';
import { blanksOfItems } from './migrations/20160311100000_blanksOfItems';
import { answerPosition } from './migrations/20160314123200_answerPosition';
import { questionAnswered } from './migrations/20160316114500_questionAnswered';
import { answerSelected } from './migrations/20160316115000_answerSelected';
import { questionAnsweredAt } from './migrations/20160316132800_questionAnsweredAt';
import { readMarks } from './migrations/20160327113136_readMarks';
import { fetchMessagesAnew } from './migrations/20160327135616_fetchMessagesAnew';
import { answerResponse } from './migrations/20160920135700_answerResponse';
import { softDeletions } from './migrations/20190213003123_softDeletions';
import { messageSubtitle } from './migrations/20190219000000_messageSubtitle';
import { givingCache } from './migrations/20191014000000_givingCache';
import { withoutRegions } from './migrations/20220610145000_withoutRegions';
import { regions } from './migrations/201602181506000_regions';

export const migrations: readonly Migration[] = [
  notes,
  blanks,
  favorites,
  blanksOfProperties,
  messages,
  readFlag,
  questions,
  inboxIndices,
  blanksOfItems,
  answerPosition,
  questionAnswered,
  answerSelected,
  questionAnsweredAt,
  readMarks,
  fetchMessagesAnew,
  answerResponse,
  softDeletions,
  messageSubtitle,
  givingCache,
  withoutRegions,
  regions,
].sort((one, other) => one.timestamp - other.timestamp);
