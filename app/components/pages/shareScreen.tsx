import { makeAutoObservable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { useRef, useState, type RefObject } from 'react';
import { Image, PixelRatio, View, useWindowDimensions } from 'react-native';
import { buildConstants } from '@/config/buildConstants';
import { outsideServices } from '@/config/outsideServices';
import { clampEdge, noCrop, type Crop, type Edge } from '@/domain/basics/pictureCrop';
import translations from '@/i18n/translations';
import { captureView } from '@/platform/capture';
import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { Button } from '../buttons/Button';
import { useDrag } from '../look/motion';
import { showAboveScreens } from '../sheets/AboveScreens';
import { Sheet } from '../sheets/Sheet';
import { AppText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';
import type { PictureWords } from './pictureOf';
import { showToast } from '../sheets/Toast';

interface Picture {
  address: string;
  /** In points, as the screen had it. */
  width: number;
  height: number;
  /** The place that it was shared from, for counting. */
  source: string;
  /** Its words stand in the middle, in white: the address goes below them. */
  isQuote?: boolean;
  /** Of what it is, and of when. They stand above it. */
  words?: PictureWords;
}

type About = Pick<Picture, 'isQuote' | 'words'>;

const inPoints = (pixels: number) => pixels / PixelRatio.get();
const sizeOf = (address: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) =>
    Image.getSize(
      address,
      (width, height) => resolve({ width: inPoints(width), height: inPoints(height) }),
      reject,
    ),
  );

/** The picture that is about to be shared. */
class PictureToShare {
  picture: Picture | null = null;
  isOpen = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  async take(view: RefObject<View | null>, source: string, about: About = {}): Promise<void> {
    try {
      const address = await files.address((await captureView(view)) ?? '');
      if (!address) throw new Error('No picture could be taken');
      const { width, height } = await sizeOf(address);
      const picture = { address, source, ...about, width, height: height + headOf(about) };
      runInAction(() => Object.assign(this, { picture, isOpen: true }));
      showAboveScreens(ShareScreenSheet);
    } catch (error) {
      reportError(error);
      showToast(translations.Something_Went_Wrong, { kind: 'error' });
    }
  }

  /** What was drawn of it last goes out. A person who changes their mind has said so themselves. */
  async share(view: RefObject<View | null>): Promise<void> {
    const uri = await captureView(view, 'share');
    const answer = uri ? await sharing.file(uri, { title: translations.share_via }) : 'failed';
    if (answer === 'cancelled') return;
    if (answer === 'failed') return showToast(translations.Something_Went_Wrong, { kind: 'error' });
    this.close();
    await GlobalStore.recordShare(this.picture!.source);
  }

  close() {
    this.isOpen = false;
  }
}
const toShare = new PictureToShare();

const headHeight = 56;
/** For the address, below what is shared: it hides nothing of it. */
const footHeight = 32;
const headOf = ({ words }: About): number => (words ? headHeight : 0);

/** Lets the person cut a picture of the view and hand it to another app. Nothing is kept. */
export const shareScreen = toShare.take;

/** Where it came from stands on the picture. */
const waterMark = new URL(outsideServices.pages.website || buildConstants.BASE_API_URL).host;

const ShareScreenSheet = observer(() => {
  const { picture, isOpen, close } = toShare;
  const cut = useRef<View>(null);
  const [isBusy, setBusy] = useState(false);
  if (!picture) return null;
  const share = () => {
    setBusy(true);
    void toShare
      .share(cut)
      .catch(reportError)
      .finally(() => setBusy(false));
  };
  return (
    <Sheet
      visible={isOpen}
      onClose={close}
      title={translations.share_picture}
      action={<Button text={translations.share} icon="share" busy={isBusy} onPress={share} />}
    >
      <Cutter key={picture.address} picture={picture} cut={cut} />
    </Sheet>
  );
});

/** Smaller than this, nobody could read what they are about to share: a long page scrolls instead. */
const leastScale = 0.8;

const names = { top: 'crop_top', bottom: 'crop_bottom', left: 'crop_left', right: 'crop_right' } as const;

/**
 * The picture with an edge to pull on each side. What will be shared stands bright in it: drawn in its own size and
 * only shown smaller, so that a long page can still be read by whoever gets it.
 */
function Cutter({ picture, cut }: { picture: Picture; cut: RefObject<View | null> }) {
  const styles = useStyles();
  const { size, space } = useTheme();
  const screen = useWindowDimensions();
  const [crop, setCrop] = useState<Crop>(noCrop);
  const room = Math.min(screen.width, size.phone) - 2 * space.l;
  const scale = Math.min(room / picture.width, Math.max(leastScale, (screen.height * 0.6) / picture.height));
  const [width, height] = [picture.width * scale, picture.height * scale];
  const foot = picture.isQuote ? 0 : footHeight;
  const whole = { width, height: height + foot * scale };
  const place = {
    left: crop.left * width,
    top: crop.top * height,
    width: (crop.right - crop.left) * width,
    height: (crop.bottom - crop.top) * height,
  };
  const ownSize = { width: place.width / scale, height: place.height / scale + foot };
  const inside = {
    width: picture.width,
    height: picture.height,
    left: -place.left / scale,
    top: -place.top / scale,
  };
  return (
    <View style={[styles.whole, whole]}>
      <View style={[styles.pale, { transform: [{ scale }] }]}>
        <Drawn picture={picture} />
      </View>
      <View ref={cut} collapsable={false} style={[styles.cut, place, ownSize, { transform: [{ scale }] }]}>
        <View style={[styles.inside, inside]}>
          <Drawn picture={picture} />
        </View>
        <View style={picture.isQuote ? styles.onQuote : styles.foot}>
          <AppText type="note" color={picture.isQuote ? 'white' : undefined} aria-hidden>
            {waterMark}
          </AppText>
        </View>
      </View>
      {(Object.keys(names) as Edge[]).map((edge) => (
        <Handle
          key={edge}
          edge={edge}
          crop={crop}
          length={edge === 'left' || edge === 'right' ? width : height}
          style={placeOfHandle(edge, place, { touch: size.touch, reach: screen.height * 0.25 })}
          onChange={(next) => setCrop(clampEdge(crop, edge, next))}
        />
      ))}
    </View>
  );
}

interface Box {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** In its own size, below the words that say what it is. */
function Drawn({ picture }: { picture: Picture }) {
  const styles = useStyles();
  const { address, width, height, words } = picture;
  return (
    <>
      {words && (
        <View style={[styles.head, { width }]}>
          <AppText type="row" numberOfLines={1}>
            {words.title}
          </AppText>
          <AppText type="note" numberOfLines={1}>
            {words.details}
          </AppText>
        </View>
      )}
      <Image source={{ uri: address }} style={{ width, height: height - headOf(picture) }} />
    </>
  );
}

/** In the middle of its edge; of a long one, where it is in sight before anybody scrolls. */
const placeOfHandle = (
  edge: Edge,
  { left, top, width, height }: Box,
  { touch, reach }: { touch: number; reach: number },
) => ({
  left: (edge === 'left' ? left : edge === 'right' ? left + width : left + width / 2) - touch / 2,
  top:
    (edge === 'top' ? top : edge === 'bottom' ? top + height : top + Math.min(height / 2, reach)) - touch / 2,
});

interface HandleProps {
  edge: Edge;
  crop: Crop;
  /** How far the edge could travel, in points. */
  length: number;
  style: object;
  onChange: (share: number) => void;
}

function Handle({ edge, crop, length, style, onChange }: HandleProps) {
  const styles = useStyles();
  const isAcross = edge === 'left' || edge === 'right';
  const start = useRef(0);
  const handlers = useDrag({
    atOnce: true,
    takes: () => true,
    begins: () => (start.current = crop[edge]),
    moves: ({ dx, dy }) => onChange(start.current + (isAcross ? dx : dy) / length),
    ends: () => undefined,
  });
  const step = (direction: number) => onChange(crop[edge] + direction * 0.05);
  const keys: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };
  const onKeyDown = (event: KeyboardEvent) => {
    if (!keys[event.key]) return;
    event.preventDefault();
    step(keys[event.key]);
  };
  return (
    <View
      {...handlers}
      {...({ onKeyDown } as object)}
      tabIndex={0}
      role="slider"
      aria-label={translations[names[edge]]}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(crop[edge] * 100)}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => step(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={[styles.handle, style]}
    >
      <View style={[styles.grip, isAcross ? styles.upright : styles.level]} />
    </View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  // The handles reach over its edges.
  whole: { alignSelf: 'center', marginVertical: space.m, userSelect: 'none' },
  pale: { position: 'absolute', opacity: 0.3, transformOrigin: 'top left' },
  head: {
    height: headHeight,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    backgroundColor: colors.ground,
  },
  cut: {
    position: 'absolute',
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    transformOrigin: 'top left',
  },
  inside: { position: 'absolute' },
  onQuote: { marginTop: 'auto', marginBottom: space.l },
  foot: {
    width: '100%',
    height: footHeight,
    marginTop: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.ground,
  },
  handle: {
    position: 'absolute',
    width: size.touch,
    height: size.touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  grip: { borderRadius: 3, backgroundColor: colors.accent },
  upright: { width: 6, height: 32 },
  level: { width: 32, height: 6 },
}));
