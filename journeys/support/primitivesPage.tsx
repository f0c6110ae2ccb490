// Test page with the UI primitives that have a web implementation.
import { useRef, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { Animated, View, type ViewInstance } from 'react-native';
import { Drawing } from '@/platform/ui/drawing';
import { Lottie } from '@/platform/ui/lottie';
import type { Animation, LottiePlayer } from '@/platform/ui/lottie/types';
import { CachedPicture } from '@/platform/ui/picture';
import { Popover } from '@/platform/ui/popover';
import { Text, TextInput } from '@/platform/ui/text';
import { TouchableHighlight, TouchableOpacity } from '@/platform/ui/touch';

/** A square that goes from the left to the right within a second. */
const passing: Animation = {
  v: '5.4.4',
  fr: 60,
  ip: 0,
  op: 60,
  w: 200,
  h: 100,
  assets: [],
  layers: [
    {
      ty: 4,
      ip: 0,
      op: 60,
      st: 0,
      ks: {
        p: {
          a: 1,
          k: [
            { t: 0, s: [20, 50], i: { x: [1], y: [1] }, o: { x: [0], y: [0] } },
            { t: 60, s: [180, 50] },
          ],
        },
      },
      shapes: [
        { ty: 'rc', s: { a: 0, k: [40, 40] }, p: { a: 0, k: [0, 0] }, r: { a: 0, k: 4 } },
        { ty: 'fl', c: { a: 0, k: [0.1, 0.4, 0.3, 1] }, o: { a: 0, k: 100 } },
      ],
    },
  ],
};

const AnimatedDrawing = Animated.createAnimatedComponent(Drawing);

/** As over a picture that scrolls away. */
function Cross() {
  const [scrolled] = useState(() => new Animated.Value(0));
  const fill = scrolled.interpolate({ inputRange: [0, 1], outputRange: ['#ffffff', '#000000'] });
  return (
    <TouchableOpacity accessibilityRole="button" aria-label="Cross" onPress={() => scrolled.setValue(1)}>
      <AnimatedDrawing
        fill={fill as unknown as string}
        height={20}
        shapes={[{ type: 'path', d: 'M0 0h20v20z' }]}
        width={20}
      />
    </TouchableOpacity>
  );
}

function Page() {
  const anchor = useRef<ViewInstance>(null);
  const player = useRef<LottiePlayer>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [presses, setPresses] = useState(0);
  const [isChosen, setIsChosen] = useState(false);
  const [isBroken, setIsBroken] = useState(false);
  return (
    <View style={{ padding: 40, gap: 30, alignItems: 'flex-start' }}>
      <Text style={{ fontFamily: 'sans-serif-medium', fontSize: 20 }}>
        Sunday <Text style={{ fontWeight: 'bold' }}>at ten</Text>
      </Text>
      <Cross />
      <TouchableOpacity
        accessibilityRole="button"
        aria-label="Small"
        hitSlop={12}
        onPress={() => setPresses(presses + 1)}
        style={{ width: 20, height: 20, backgroundColor: '#1f6650' }}
      />
      <Text>{presses} presses</Text>
      <TouchableHighlight
        accessibilityRole="checkbox"
        aria-label="Sundays"
        aria-checked={isChosen}
        onPress={() => setIsChosen(!isChosen)}
      >
        <View style={{ width: 120, height: 44, backgroundColor: '#1f6650' }} />
      </TouchableHighlight>
      <TextInput aria-label="Name" style={{ width: 200, height: 44, borderWidth: 1 }} />
      <View testID="passing">
        <Lottie
          ref={player}
          source={passing}
          loop={false}
          resizeMode="cover"
          style={{ width: 100, height: 100, backgroundColor: '#ddd' }}
        />
      </View>
      <View testID="held">
        <Lottie
          source={passing}
          progress={0.5}
          style={{ width: 100, height: 100, backgroundColor: '#ddd' }}
        />
      </View>
      <View style={{ flexDirection: 'row', gap: 10 }}>
        <CachedPicture
          source={{ uri: '/picture.svg' }}
          accessibilityLabel="A lighthouse"
          style={{ width: 80, height: 80 }}
        />
        <CachedPicture
          source={{ uri: '/picture.svg' }}
          tintColor="#c4281c"
          resizeMode="contain"
          style={{ width: 80, height: 80 }}
        />
        <CachedPicture
          source={{ uri: '/missing.png' }}
          onError={() => setIsBroken(true)}
          style={{ width: 80, height: 80 }}
        />
      </View>
      {isBroken && <Text>No picture</Text>}
      <View ref={anchor} style={{ alignSelf: 'flex-end' }}>
        <TouchableOpacity accessibilityRole="button" onPress={() => setIsOpen(!isOpen)}>
          <Text>Why?</Text>
        </TouchableOpacity>
      </View>
      <TouchableOpacity accessibilityRole="button" onPress={() => player.current?.play()}>
        <Text>Play</Text>
      </TouchableOpacity>
      <Popover
        visible={isOpen}
        anchor={anchor.current}
        placement="top"
        arrowStyle={{ backgroundColor: '#2b3843' }}
        popoverStyle={{ backgroundColor: '#2b3843', padding: 12, borderRadius: 4 }}
      >
        <Text style={{ color: 'white' }}>Sign in to bookmark this item</Text>
      </Popover>
    </View>
  );
}

createRoot(document.getElementById('root')!).render(<Page />);
