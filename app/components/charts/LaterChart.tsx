import type { ComponentType } from 'react';
import { View } from 'react-native';
import { lazyComponent } from '../look/lazyComponent';
import { LoadingFailed } from '../pages/LoadingFailed';
import { Skeleton, SkeletonShape } from '../look/Skeleton';
import type { ChartProps } from './Chart';

const height = 214;

/** As high as the chart that is to come. */
const ChartToCome = ({ hasFailed, onRetry }: { hasFailed: boolean; onRetry: () => void }) => (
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

/** `Chart`, whose code is fetched with the first one that is shown: every screen takes it from here. */
export const LaterChart: ComponentType<ChartProps> = lazyComponent(
  async () => ({ default: (await import('./Chart')).Chart }),
  ChartToCome,
).Component;
