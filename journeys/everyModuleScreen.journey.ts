// End-to-end test that opens every screen of church management but the groups'.
import { test } from 'node:test';
import { HMTContainers } from '@/app/navigation/names';
import { exploreModule, findContainers } from './support/everyScreen';

for (const type of HMTContainers) {
  if (type === 'hmt_groups' || !findContainers(type).length) continue;
  test(`every screen of ${type} opens`, t => exploreModule(t, type));
}
