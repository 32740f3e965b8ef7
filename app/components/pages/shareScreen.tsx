import { makeAutoObservable, runInAction } from 'mobx';
import { observer } from 'mobx-react';
import { useRef, useState, type RefObject } from 'react';
import { Image, PixelRatio, Platform, View, useWindowDimensions } from 'react-native';
import { buildConstants } from '@/config/buildConstants';
import { outsideServices } from '@/config/outsideServices';
import { moveEdge, noCrop, type Crop, type Edge } from '@/domain/basics/pictureCrop';
import { appendPercent } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { captureView } from '@/platform/capture';
import { files } from '@/platform/files';
import { sharing } from '@/platform/sharing';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { Button } from '../buttons/Button';
import { adjustableProps } from '../look/adjustableProps';
import { useDrag } from '../look/motion';
import { showAboveScreens } from '../sheets/AboveScreens';
import { Sheet } from '../sheets/Sheet';
import { AppText } from '../look/texts';
import { themedStyles, useTheme } from '../look/theme';
import type { PictureCaption } from './reportCaption';
import { showToast } from '../sheets/Toast';

interface Picture {
  address: string;
  /** In points, as on the screen. */
  width: number;
  height: number;
  /** The screen it was shared from, for statistics. */
  source: string;
  /** Puts the address in white on the picture, below the quote. */
  isQuote?: boolean;
  /** The caption above the picture. */
  caption?: PictureCaption;
}

type PictureDetails = Pick<Picture, 'isQuote' | 'caption'>;

const inPoints = (pixels: number) => pixels / PixelRatio.get();
const getPictureSize = (address: string): Promise<{ width: number; height: number }> =>
  new Promise((resolve, reject) =>
    Image.getSize(
      address,
      (width, height) => resolve({ width: inPoints(width), height: inPoints(height) }),
      reject,
    ),
  );

/** The state of the picture that is being shared. */
class SharedPicture {
  picture: Picture | null = null;
  isOpen = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** Takes a picture of the view and opens the sheet to crop and share it. */
  async take(view: RefObject<View | null>, source: string, about: PictureDetails = {}): Promise<void> {
    try {
      const address = await files.address((await captureView(view)) ?? '');
      if (!address) throw new Error('No picture could be taken');
      const { width, height } = await getPictureSize(address);
      const picture = { address, source, ...about, width, height: height + captionHeightOf(about) };
      runInAction(() => Object.assign(this, { picture, isOpen: true }));
      showAboveScreens(ShareScreenSheet);
    } catch (error) {
      reportError(error);
      showToast(translations.Something_Went_Wrong, { kind: 'error' });
    }
  }

  /** Shares the cropped picture. If the user cancels, the sheet stays open. */
  async share(view: RefObject<View | null>): Promise<void> {
    const uri = await captureView(view, 'share');
    const answer = uri ? await sharing.file(uri, { dialogTitle: translations.share_via }) : 'failed';
    if (answer === 'cancelled') return;
    if (answer === 'failed') return showToast(translations.Something_Went_Wrong, { kind: 'error' });
    this.close();
    await GlobalStore.recordShare(this.picture!.source);
  }

  close() {
    this.isOpen = false;
  }
}
const sharedPicture = new SharedPicture();

const headHeight = 56;
/** The height of the line for our address, below the picture. */
const footHeight = 32;
const captionHeightOf = ({ caption }: PictureDetails): number => (caption ? headHeight : 0);

/** Lets the user crop a picture of the view and share it. Nothing is stored. */
export const shareScreen = sharedPicture.take;

/** Our address, shown on each shared picture. */
const waterMark = new URL(outsideServices.pages.website || buildConstants.BASE_API_URL).host;

const ShareScreenSheet = observer(() => {
  const { picture, isOpen, close } = sharedPicture;
  const croppedView = useRef<View>(null);
  const [isBusy, setBusy] = useState(false);
  if (!picture) return null;
  const share = () => {
    setBusy(true);
    void sharedPicture
      .share(croppedView)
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
      <CropEditor key={picture.address} picture={picture} croppedView={croppedView} />
    </Sheet>
  );
});

/** Below this scale, the preview would be illegible: long pictures scroll instead. */
const minScale = 0.8;

const names = { top: 'crop_top', bottom: 'crop_bottom', left: 'crop_left', right: 'crop_right' } as const;

/**
 * A preview with a handle on each side to crop it. The part to share is highlighted. It is rendered in full
 * size and only scaled down, so that the shared picture stays sharp.
 */
function CropEditor({ picture, croppedView }: { picture: Picture; croppedView: RefObject<View | null> }) {
  const styles = useStyles();
  const { size, space } = useTheme();
  const screen = useWindowDimensions();
  const [crop, setCrop] = useState<Crop>(noCrop);
  const room = Math.min(screen.width, size.phone) - 2 * space.l;
  const scale = Math.min(room / picture.width, Math.max(minScale, (screen.height * 0.6) / picture.height));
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
        <PictureWithCaption picture={picture} />
      </View>
      <View
        ref={croppedView}
        collapsable={false}
        style={[styles.cut, place, ownSize, { transform: [{ scale }] }]}
      >
        <View style={[styles.inside, inside]}>
          <PictureWithCaption picture={picture} />
        </View>
        <View style={picture.isQuote ? styles.onQuote : styles.foot}>
          <AppText type="note" color={picture.isQuote ? 'white' : undefined} aria-hidden>
            {waterMark}
          </AppText>
        </View>
      </View>
      {(Object.keys(names) as Edge[]).map((edge) => (
        <CropHandle
          key={edge}
          edge={edge}
          crop={crop}
          length={edge === 'left' || edge === 'right' ? width : height}
          style={placeOfHandle(edge, place, { touch: size.touch, reach: screen.height * 0.25 })}
          onChange={(next) => setCrop(moveEdge(crop, edge, next))}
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

/** The picture in full size, with its caption above. */
function PictureWithCaption({ picture }: { picture: Picture }) {
  const styles = useStyles();
  const { address, width, height, caption } = picture;
  return (
    <>
      {caption && (
        <View style={[styles.head, { width }]}>
          <AppText type="row" numberOfLines={1}>
            {caption.title}
          </AppText>
          <AppText type="note" numberOfLines={1}>
            {caption.details}
          </AppText>
        </View>
      )}
      <Image
        source={{ uri: address }}
        style={[styles.ground, { width, height: height - captionHeightOf(picture) }]}
      />
    </>
  );
}

/**
 * Returns the position of a handle: the middle of its side, or higher on long pictures, so that it is visible
 * without scrolling.
 */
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
  /** The length of the side, in points. */
  length: number;
  style: object;
  onChange: (share: number) => void;
}

/** An edge of the picture, which the user drags to crop it. */
function CropHandle({ edge, crop, length, style, onChange }: HandleProps) {
  const styles = useStyles();
  const isHorizontal = edge === 'left' || edge === 'right';
  const start = useRef(0);
  const handlers = useDrag({
    startsOnTouch: true,
    isDrag: () => true,
    onStart: () => (start.current = crop[edge]),
    onMove: ({ dx, dy }) => onChange(start.current + (isHorizontal ? dx : dy) / length),
    onEnd: () => undefined,
  });
  const step = (direction: number) => onChange(crop[edge] + direction * 0.05);
  const keys: Record<string, number> = { ArrowUp: -1, ArrowLeft: -1, ArrowDown: 1, ArrowRight: 1 };
  const onKeyDown = (event: KeyboardEvent) => {
    if (!keys[event.key]) return;
    event.preventDefault();
    step(keys[event.key]);
  };
  const label = translations[names[edge]];
  const percent = Math.round(crop[edge] * 100);
  const spoken =
    Platform.OS === 'web'
      ? ({
          role: 'slider',
          tabIndex: 0,
          'aria-label': label,
          'aria-valuemin': 0,
          'aria-valuemax': 100,
          'aria-valuenow': percent,
          onKeyDown,
        } as object)
      : adjustableProps({ label, text: appendPercent(percent), step });
  return (
    <View {...handlers} {...spoken} style={[styles.handle, style]}>
      <View style={[styles.grip, isHorizontal ? styles.upright : styles.level]} />
    </View>
  );
}

const useStyles = themedStyles(({ colors, size, space }) => ({
  // Leaves room for the handles, which overlap the edges.
  whole: { alignSelf: 'center', marginVertical: space.m, userSelect: 'none' },
  pale: { position: 'absolute', opacity: 0.3, transformOrigin: 'top left' },
  // The picture of a page is transparent between its cards. White headings would vanish on a white page.
  ground: { backgroundColor: colors.ground },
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
