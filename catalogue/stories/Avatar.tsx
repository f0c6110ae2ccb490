/*
 * Lays out avatars as titled sections in one scroll view, driven by a table of props. An entry is
 * spread after the common background color, so it could replace that color.
 */
import { ScrollView } from 'react-native';
import { Avatar } from '@/app/design/basics/Avatar';
import { Colors } from '@/app/design/tokens/colors';
import { pictureUrl } from '@/catalogue/fixtures/pictureUrl';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { StoryRow } from '@/catalogue/support/StoryRow';
import { StorySection } from '@/catalogue/support/StorySection';

const uploaded = { size: 90, imageUri: pictureUrl('lighthouse/nora-comeau/sqr.jpg') };

/**
 * Titles may repeat: 'Settings avatar' occurs twice, so the React key below appends the props as
 * JSON, and the two keys differ by badgeCount. An entry equal in both title and props would clash.
 * The counts 5 and 15 lie on either side of the 9 named in the last title.
 */
const entries = [
  { title: 'Settings avatar', props: { size: 50 } },
  { title: 'Settings avatar', props: { size: 50, badgeCount: 5 } },
  { title: 'Profile avatar', props: { border: true, shadow: true, size: 90 } },
  {
    title: 'Profile avatar, red tint',
    props: { tintColor: Colors.RED, border: true, shadow: true, size: 90 },
  },
  { title: 'User uploaded avatar', props: uploaded },
  {
    title: 'User uploaded avatar with badge count',
    props: { ...uploaded, tintColor: Colors.YELLOW, badgeCount: 5 },
  },
  {
    title: 'User uploaded avatar with badge count +9 ',
    props: { ...uploaded, tintColor: Colors.YELLOW, badgeCount: 15 },
  },
];

export const AvatarGallery = () => (
  <ScrollView>
    <StoryRow>
      {entries.map(({ title, props }) => (
        <StorySection key={title + JSON.stringify(props)} title={title} inline>
          <Avatar backgroundColor={CustomColors.TENANT_GREEN} {...props} />
        </StorySection>
      ))}
    </StoryRow>
  </ScrollView>
);
