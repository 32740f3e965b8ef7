import { categoryPaths, type CategoryIcon } from './categoryPaths';
import { LineDrawing } from '../look/Icon';
import { Tile, type TileProps } from '../look/Tile';
import type { AnyColor } from '../look/theme';

/** Falls back to a default icon, because records may contain an unknown or empty key. */
const pathOf = (icon: string): string => categoryPaths[icon as CategoryIcon] ?? categoryPaths.g_1;

interface DrawingProps {
  /** The icon's key in the category's record. */
  icon: string;
  size?: number;
  color?: AnyColor;
}

export const CategoryDrawing = ({ icon, ...line }: DrawingProps) => (
  <LineDrawing path={pathOf(icon)} {...line} />
);

/** The picture of a factor category at the start of its row. */
export const CategoryTile = ({ icon, size }: { icon: string } & Pick<TileProps, 'size'>) => (
  <Tile tracker="factors" size={size}>
    <CategoryDrawing icon={icon} size={size && size * 0.6} />
  </Tile>
);
