// In a browser: a range input. The native slider's own web version can't be used by keyboard.
import { type CSSProperties, type KeyboardEvent, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import './slider.css';
import type { SliderProps } from './types';
import { useSliding } from './useSliding';

const keyDirections: Record<string, number> = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 };

export function Slider({
  value,
  maximumValue = 1,
  keyStep = maximumValue / 20,
  disabled,
  minimumTrackTintColor = '#0A7AFF',
  maximumTrackTintColor = '#B2B2B2',
  thumbTintColor = minimumTrackTintColor,
  thumbSize = 16,
  trackHeight = 4,
  accessibilityLabel,
  accessibilityValueText,
  style,
  testID,
  ...callbacks
}: SliderProps) {
  const { heldValue, start, change, complete } = useSliding(callbacks);
  const clamp = (wanted: number) => Math.max(0, Math.min(wanted, maximumValue)) || 0;
  const shownValue = clamp(heldValue ?? value);

  // The pointer may be released anywhere, also after the input was disabled.
  const input = useRef<HTMLInputElement>(null);
  const release = useEffectEvent(() => input.current && complete(input.current.valueAsNumber));
  useEffect(() => {
    const listeners = new AbortController();
    for (const type of ['pointerup', 'pointercancel']) {
      window.addEventListener(type, () => release(), { capture: true, signal: listeners.signal });
    }
    return () => listeners.abort();
  }, []);

  function stepByKey(event: KeyboardEvent) {
    const direction = keyDirections[event.key];
    if (!direction) return;
    event.preventDefault();
    change(clamp(shownValue + direction * keyStep));
  }

  const look = {
    '--filled': shownValue / maximumValue || 0,
    '--filled-color': minimumTrackTintColor,
    '--empty-color': maximumTrackTintColor,
    '--thumb-color': thumbTintColor,
    '--thumb-size': `${thumbSize}px`,
    '--track-height': `${trackHeight}px`,
  } as CSSProperties;

  return (
    <View style={[styles.frame, style]} testID={testID}>
      <input
        ref={input}
        type="range"
        className="slider"
        style={look}
        min={0}
        max={maximumValue}
        step="any"
        value={shownValue}
        disabled={disabled}
        aria-label={accessibilityLabel}
        aria-valuetext={accessibilityValueText}
        onPointerDown={event => !disabled && event.button === 0 && start(shownValue)}
        onChange={event => change(event.currentTarget.valueAsNumber)}
        onKeyDown={stepByKey}
        // A touchable around the slider must not take the end of a drag for a press.
        onClick={event => event.stopPropagation()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { height: 44 } });
