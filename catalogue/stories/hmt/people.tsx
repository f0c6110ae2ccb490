// People for the stories of lists, and the service that gives them out by the page.
import { action } from '@/catalogue/engine/action';
import { type ApiRequestConfig, type ApiResult, RequestError } from '@/hmt/core/api/types';
import { individualModule } from '@/hmt/core/records/individualModule';
import { useModuleSelector } from '@/hmt/core/store/context';
import { Cell } from '@/hmt/kit/cells/Cell';
import { delay } from '@/lib/async/delay';

const firstNames = ['Ivy', 'Jonah', 'Ruth', 'Amara', 'Theo', 'Naomi', 'Felix', 'Priya', 'Elias', 'Hannah'];
const lastNames = ['Abbott', 'Bishop', 'Carver', 'Dalton', 'Ellery', 'Fraser'];

const people = lastNames.flatMap((lastName, family) =>
  firstNames.map((firstName, at) => ({
    id: family * firstNames.length + at + 1,
    firstName,
    lastName,
    name: `${firstName} ${lastName}`,
    email: `${firstName}@${lastName}.example`.toLowerCase(),
  })),
);

export const peopleIds = people.map(({ id }) => id);

const pageSize = 20;
const replyTime = 600;

/** Finds people by a part of their names. */
export async function answerPeople({ params = {} }: ApiRequestConfig): Promise<ApiResult> {
  const { name = '', page = 1 } = params as { name?: string; page?: number };
  await delay(replyTime);
  const found = people.filter(person => person.name.toLowerCase().includes(name.toLowerCase()));
  const totalPages = Math.ceil(found.length / pageSize);
  return {
    data: found.slice((page - 1) * pageSize, page * pageSize),
    paging: { page, nextPage: page < totalPages ? page + 1 : 0, total: found.length, totalPages },
  };
}

/** Fails every first attempt to load a page after the first one. */
export function createUnreliableAnswer(): typeof answerPeople {
  const attempts = new Map<unknown, number>();
  return async request => {
    const page = request.params?.page;
    const attempt = (attempts.get(page) ?? 0) + 1;
    attempts.set(page, attempt);
    const reply = await answerPeople(request);
    return Number(page) > 1 && attempt % 2 === 1 ? { error: new RequestError('The network is gone') } : reply;
  };
}

export const peopleInStore = {
  entities: { individuals: Object.fromEntries(people.map(person => [person.id, person])) },
};

const press = action('Press');

export function PersonCell({ id }: { id: number }) {
  const person = useModuleSelector(individualModule.entitySelector(id));
  return (
    <Cell
      leftIcon="PersonFilled"
      onPress={press}
      showRightChevron
      subtext={person?.email}
      text={person?.name}
    />
  );
}
