import type { ComponentType } from 'react';
import { View } from 'react-native';
import { lazyComponent } from '../look/lazyComponent';
import { LoadingFailed } from '../pages/LoadingFailed';
import { Skeleton, SkeletonShape } from '../look/Skeleton';
import type { ChartProps } from './Chart';

const height = 214;

/** A placeholder of the same height as the chart. */
const LazyChartPlaceholder = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) => (
  <View style={{ minHeight: height, justifyContent: 'center' }}>
    {hasFailed ? (
      <LoadingFailed onRetry={onRetry} />
    ) : (
      <Skeleton>
        <SkeletonShape height={height} />
      </Skeleton>
    )}
  </View>
);

/** `Chart`, loaded when the first chart is shown. Screens use this one. */
export const LazyChart: ComponentType<ChartProps> = lazyComponent(
  async () => ({ default: (await import('./Chart')).Chart }),
  LazyChartPlaceholder,
).Component;
