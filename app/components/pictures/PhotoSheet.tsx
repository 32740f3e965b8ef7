import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { EmptyState } from '../lists/EmptyState';
import { Question } from '../sheets/Question';
import { Row } from '../lists/Row';
import { Sheet } from '../sheets/Sheet';
import { SkeletonRows } from '../look/Skeleton';
import { themedStyles } from '../look/theme';
import translations from '@/i18n/translations';
import { openAppSettings } from '@/platform/openAddress';
import type { PhotoScan } from './PhotoScan';

interface PhotoSheetProps {
  scan: PhotoScan<any>;
  /** What the photo is to show; without it, the camera opens at once. */
  title?: string;
  /** Above what was found, in the sheet and in a sentence. */
  foundTitle: string;
  foundText: string;
  /** Asked when the person leaves with something chosen. */
  leaving?: string;
  action?: React.ReactNode;
  /** What was found. */
  children: () => React.ReactNode;
}

/** Takes or chooses a photo, and has the person look at what was read. */
export const PhotoSheet = observer((props: PhotoSheetProps) => {
  const { scan, title, foundTitle, foundText, leaving, action, children } = props;
  const [asks, setAsks] = useState(false);
  useEffect(() => scan.resume(), [scan]);
  const { isOpen, isReading, problem, found, taken } = scan;
  const isFound = found !== null && !isReading && !problem;
  const asked = isReading ? translations.scan_reading : title;
  return (
    <Sheet
      visible={isOpen}
      asksItself
      onClose={() => (isFound && leaving && taken.length > 0 ? setAsks(true) : scan.close())}
      title={isFound ? foundTitle : problem ? undefined : asked}
      label={problem?.title}
      text={isFound ? foundText : undefined}
      flush
      action={isFound && action}
    >
      {isFound ? children() : <BeforeFound scan={scan} />}
      <Question
        visible={asks}
        title={leaving ?? ''}
        no={translations.cancel}
        yes={translations.back}
        onYes={scan.close}
        onClose={() => setAsks(false)}
      />
    </Sheet>
  );
});

const BeforeFound = observer(({ scan }: { scan: PhotoScan<any> }) => {
  const styles = useStyles();
  const { isReading, problem } = scan;
  if (isReading) {
    return (
      <View style={styles.coming}>
        <SkeletonRows count={4} />
      </View>
    );
  }
  if (problem) {
    const again = { btnText: translations.retry, btnPress: scan.start };
    const settings = { btnText: translations.enable, btnPress: openAppSettings };
    const way = problem.isForbidden ? settings : problem.isFinal ? {} : again;
    return <EmptyState icon="camera" title={problem.title} subTitle={problem.text} {...way} />;
  }
  return (
    <>
      <Row name={translations.take_photo} icon="camera" onPress={() => void scan.pick('camera')} />
      <Row name={translations.choose_photo} icon="image" onPress={() => void scan.pick('library')} />
    </>
  );
});

const useStyles = themedStyles(({ space }) => ({
  coming: { paddingHorizontal: space.l, paddingBottom: space.l },
}));
