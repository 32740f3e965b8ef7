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
  /** Tells the user what to photograph. Without it, the camera opens at once. */
  title?: string;
  /** The title and text above the results. */
  foundTitle: string;
  foundText: string;
  /** The question asked when the user closes the sheet with results selected. */
  discardQuestion?: string;
  action?: React.ReactNode;
  /** Renders the results. */
  children: () => React.ReactNode;
}

/** A sheet to take or choose a photo and to check what was read from it. */
export const PhotoSheet = observer((props: PhotoSheetProps) => {
  const { scan, title, foundTitle, foundText, discardQuestion, action, children } = props;
  const [isAsking, setAsking] = useState(false);
  // After each render, since the page may already be open when the photo is found.
  useEffect(() => scan.resume());
  const { isOpen, isReading, problem, found, chosenInOrder } = scan;
  const isFound = found !== null && !isReading && !problem;
  const startTitle = isReading ? translations.scan_reading : title;
  return (
    <Sheet
      visible={isOpen}
      asksItself
      onClose={() =>
        isFound && discardQuestion && chosenInOrder.length > 0 ? setAsking(true) : scan.close()
      }
      title={isFound ? foundTitle : problem ? undefined : startTitle}
      label={problem?.title}
      text={isFound ? foundText : undefined}
      flush
      action={isFound && action}
    >
      {isFound ? children() : <ScanStart scan={scan} />}
      <Question
        visible={isAsking}
        title={discardQuestion ?? ''}
        no={translations.cancel}
        yes={translations.back}
        onYes={scan.close}
        onClose={() => setAsking(false)}
      />
    </Sheet>
  );
});

const ScanStart = observer(({ scan }: { scan: PhotoScan<any> }) => {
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
    const button = problem.isForbidden ? settings : problem.isFinal ? {} : again;
    return <EmptyState icon="camera" title={problem.title} subTitle={problem.text} {...button} />;
  }
  return (
    <>
      <Row name={translations.take_photo} icon="camera" onPress={() => void scan.pickPhoto('camera')} />
      <Row name={translations.choose_photo} icon="image" onPress={() => void scan.pickPhoto('library')} />
    </>
  );
});

const useStyles = themedStyles(({ space }) => ({
  coming: { paddingHorizontal: space.l, paddingBottom: space.l },
}));
