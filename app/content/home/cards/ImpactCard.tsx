// A card that is all picture, with texts and a call to action over it and key metrics at its lower edge.
import { memo, useState } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { Colors } from '@/app/design/tokens/colors';
import { Fonts } from '@/app/design/tokens/fonts';
import { Metrics } from '@/app/design/tokens/metrics';
import { hasKeyMetricsData } from '@/app/media/properties';
import { Text } from '@/platform/ui/text';
import { CardActionButton } from './CardActionButton';
import { CardTitle } from './CardTitle';
import type { CardProps } from './cardProps';
import { ImpactBackground } from './ImpactBackground';
import { KeyMetrics } from './KeyMetrics';
import { PressBackdrop } from './PressBackdrop';
import { TextsButton } from './TextsButton';

export interface ImpactCardProps
  extends Pick<
    CardProps,
    | 'uuid'
    | 'isFirst'
    | 'featured'
    | 'onPressCard'
    | 'actionButtonText'
    | 'actionButtonBgColor'
    | 'previewBgColor'
    | 'previewUri'
    | 'description'
    | 'keyMetrics'
    | 'showKeyMetrics'
    | 'showTitle'
  > {
  title?: string;
  /** 100 once the whole card has been on screen, which starts its entrance. */
  viewablePercentage?: number;
}

export const ImpactCard = memo(function ImpactCard({
  uuid,
  isFirst,
  featured,
  onPressCard,
  actionButtonText,
  actionButtonBgColor,
  previewBgColor,
  previewUri,
  title = '',
  description,
  keyMetrics,
  showKeyMetrics,
  showTitle,
  viewablePercentage = 100,
}: ImpactCardProps) {
  const [width, setWidth] = useState(() => Dimensions.get('window').width);
  const isProminent = isFirst || featured;
  const metrics = showKeyMetrics && hasKeyMetricsData(keyMetrics) ? keyMetrics : null;
  const hasTitle = showTitle && !!title;
  const hasTexts = hasTitle || !!description;
  const textStyle = [styles.text, !!previewUri && styles.textShadow];
  return (
    <View
      // A tab that is hidden reports a width of 0.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
      style={{
        // A minimum, so that large text makes the card taller instead of overflowing it.
        minHeight: metrics ? width : width * Metrics.ratio4to3,
        marginTop: isProminent ? 0 : cardSpacing,
        marginBottom: isProminent && !metrics ? cardSpacing : 0,
      }}
      testID="impactCard"
    >
      <ImpactBackground
        key={`${uuid} ${isProminent}`}
        uri={previewUri}
        color={previewBgColor}
        isProminent={isProminent}
        isSeen={viewablePercentage >= 100}
        hasVeil={showTitle || !!description || !!actionButtonText}
        bottom={metrics ? 30 : cardSpacing}
      />
      <PressBackdrop onPress={onPressCard} label={hasTexts ? undefined : title || 'Open'} />
      <View style={[styles.content, !isProminent && styles.insetContent]}>
        <View style={styles.message}>
          {hasTexts && (
            <TextsButton onPress={onPressCard}>
              {hasTitle && <CardTitle style={[textStyle, styles.title]}>{title}</CardTitle>}
              {!!description && (
                <Text numberOfLines={3} style={[textStyle, hasTitle && styles.belowTitle]}>
                  {description}
                </Text>
              )}
            </TextsButton>
          )}
          {!!actionButtonText && (
            <CardActionButton
              label={actionButtonText}
              backgroundColor={actionButtonBgColor}
              containerStyle={{ marginTop: hasTexts ? 15 : 0 }}
              onPress={onPressCard}
            />
          )}
        </View>
        {!!metrics && (
          <View style={styles.metrics}>
            <KeyMetrics keyMetrics={metrics} />
          </View>
        )}
      </View>
    </View>
  );
});

const { cardSpacing } = Metrics;

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: cardSpacing, pointerEvents: 'box-none' },
  insetContent: { paddingHorizontal: cardSpacing },
  message: { flexGrow: 1, justifyContent: 'center', padding: 20, pointerEvents: 'box-none' },
  text: { color: Colors.WHITE, fontSize: Fonts.size.normal, lineHeight: 24, textAlign: 'center' },
  textShadow: {
    textShadowColor: Colors.BLACK_ALPHA_20,
    textShadowRadius: 5,
    textShadowOffset: { width: 0, height: 2 },
  },
  title: { fontSize: Fonts.size.largePlus, fontWeight: Fonts.weight.bold },
  belowTitle: { marginTop: 8 },
  metrics: {
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: cardSpacing,
    pointerEvents: 'none',
  },
});
