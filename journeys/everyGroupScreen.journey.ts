// End-to-end test that opens every screen of a church's groups, which takes as long as all the rest of church management.
import { test } from 'node:test';
import { exploreModule } from './support/everyScreen';

test('every screen of hmt_groups opens', t => exploreModule(t, 'hmt_groups'));
