// The home screen's place: what its cards will be about, and looking for newer content.
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '../../../platform/text';
import { FlatButton } from '../../design/buttons/FlatButton';
import { useTheme } from '../../design/theme/useTheme';
import { Fonts } from '../../design/tokens/fonts';
import type { ContainerProps } from '../../navigation/containerProps';
import { MissingPart } from '../../navigation/MissingPart';
import { useAppDispatch, useAppSelector } from '../../shell/hooks';
import { isPullingToRefresh } from '../../tenant/contentDb';
import { pullToRefresh } from '../cards';

export function HomeScreen({ icon, name, cards = [] }: ContainerProps) {
  const dispatch = useAppDispatch();
  const { primary } = useTheme().themeColors.text;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <MissingPart icon={icon} name={name}>
        <View style={styles.cards}>
          {cards.map(card => (
            <Text key={card.uuid} style={[styles.title, { color: primary }]}>
              {card.title || card.itemName}
            </Text>
          ))}
        </View>
        <FlatButton
          label="Look for new content"
          isLoading={useAppSelector(isPullingToRefresh)}
          onPress={() => dispatch(pullToRefresh())}
        />
      </MissingPart>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingVertical: 24 },
  cards: { marginVertical: 24, gap: 12, paddingHorizontal: 24 },
  title: { fontSize: Fonts.size.normal, textAlign: 'center' },
});
