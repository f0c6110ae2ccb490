import { sqlite } from '.';
import { contract } from './contract';
import { fakeSqlite } from './index.fake';

afterAll(fakeSqlite.restart);

test.each(contract)('$name', async ({ play, gives }) => expect(await play(sqlite)).toEqual(gives));
