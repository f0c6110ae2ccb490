// Who serves. The rotas are filled from these rosters.
import type { TeamSource } from '@/server/hmt/people/source';

/**
 * `size` counts the whole team and `members` just those who are named: Welcome names five of 24.
 * Four of the five team names also appear in serving.ts, where their positions are, and have to
 * match.
 */
export const teams: TeamSource[] = [
  {
    name: 'Welcome',
    members: ['Aisling Doyle', 'Ellen Chow', 'Hannah Marsh', 'Miriam Corkum', 'Lorraine Hirtle'],
    size: 24,
  },
  { name: 'Saturday Kitchen', members: ['Wanda Paul', 'Hannah Marsh', 'Miriam Corkum'], size: 18 },
  { name: 'Sound and Stream', members: ['Theo Levy', 'Daniel Marsh'], size: 8 },
  { name: 'Children', members: ['Abby Zwicker', 'Jill Creaser'], size: 16 },
  { name: 'Music', members: ['Ifeoma Nwosu'], size: 14 },
];
