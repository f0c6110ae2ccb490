/*
 * Shows the content pages that are made of web content: a website, rich text, and a text with
 * blanks to fill in. The website stories render the viewer directly, while the two property kinds
 * go through `propertyStory`, which supplies common props and a themed background. Answers to the
 * blanks come from a stub in memory, so nothing is stored.
 */
import { ScrollView } from 'react-native';
import { BlankifyProperty } from '@/app/content/item/pages/BlankifyProperty';
import { RichTextProperty } from '@/app/content/item/pages/RichTextProperty';
import type { PropertyProps } from '@/app/content/item/properties/propertyProps';
import { useTheme } from '@/app/design/theme/useTheme';
import { WebPageView } from '@/app/media/viewers/WebPageView';
import { websiteHelper } from '@/app/navigation/webLinks';
import { action } from '@/catalogue/engine/action';
import { settings } from '@/catalogue/fixtures/settings';
import { CustomColors } from '@/catalogue/support/CustomColors';
import { Shell } from '@/platform/shell';

/**
 * Covers a heading, inline styles, a link, a rule, a list and a quotation, so each of these can be
 * checked in one story.
 */
const richText = `<h2>What to bring</h2>
<p style="color: #262626"><b>Nothing</b>, unless you <i>like</i> to cook.
See <a class="link" href="https://church.example/tables">the tables near you</a>.</p>
<hr>
<ul><li>An appetite</li><li>A question</li></ul>
<blockquote class="blockquote">Today I must stay at your house.</blockquote>`;

/**
 * The `id` of each span is the key under which its answer is kept.
 */
const blanks = `<p>First the <span class="blankify" id="meal">meal</span>, then the
<span class="blankify" id="change">change of heart</span>.</p>`;

/**
 * Stands in for the store of answers. One earlier answer exists, 'supper' for the key 'meal', so
 * the first blank has an answer and 'change' has none. The lookup by key finds nothing, and
 * `create` reports success or failure as the story asks.
 */
const answersThatSave = (isSaved: boolean) => ({
  getAllByItemUuid: async () => [{ key: 'meal', value: 'supper' }],
  getAllByKeyAndItemUuid: async () => [],
  create: async () => isSaved,
});

/**
 * Makes a story component from a property component. The props are put together once per story,
 * and `fields` comes last so that it can override the common ones. As `fields` is a plain `object`
 * and the result is cast, the compiler will not notice a required prop that is absent.
 */
function propertyStory(Property: typeof RichTextProperty, fields: object) {
  const props = {
    uuid: 'property',
    itemUuid: 'item',
    settings,
    primaryColor: CustomColors.TENANT_GREEN,
    open: action('open'),
    openExternalApp: action('openExternalApp'),
    analyticsSaveEvent: action('analyticsSaveEvent'),
    formatWebviewUrl: websiteHelper.formatUrl,
    ...fields,
  } as Partial<PropertyProps> as PropertyProps;
  // A component and not a bare element, because `useTheme` is a hook and has to run during a
  // render.
  return function PropertyStory() {
    const { card } = useTheme().themeColors.background;
    return (
      <ScrollView style={{ backgroundColor: card }}>
        <Property {...props} />
      </ScrollView>
    );
  };
}

const blanksStory = (isSaved: boolean) =>
  propertyStory(BlankifyProperty, {
    header: 'Fill in the blank',
    icon: 'custom-blankify',
    fields: { data: blanks },
    userData: { blankifyItemsUserData: answersThatSave(isSaved) },
  });

export const webPageStories = {
  'Web page': () => (
    <WebPageView url={`${Shell.mobileApiBaseUrl}/sites/lighthouse/tables`} settings={settings} />
  ),
  'Web page that cannot load': () => <WebPageView url="ftp://church.example" settings={settings} />,
  'Rich text': propertyStory(RichTextProperty, {
    header: 'Description',
    icon: 'text-wrapping-2',
    fields: { data: richText },
  }),
  Blanks: blanksStory(true),
  'Blanks that cannot be saved': blanksStory(false),
};
