import { categoryPaths, type CategoryIcon } from './categoryPaths';
import { LineDrawing } from '../look/Icon';
import { Tile, type TileProps } from '../look/Tile';
import type { AnyColor } from '../look/theme';

/** Records may name a picture that nobody has drawn, or none. */
const pathOf = (icon: string): string => categoryPaths[icon as CategoryIcon] ?? categoryPaths.g_1;

interface DrawingProps {
  /** The key in the category's record. */
  icon: string;
  size?: number;
  color?: AnyColor;
}

export const CategoryDrawing = ({ icon, ...line }: DrawingProps) => (
  <LineDrawing path={pathOf(icon)} {...line} />
);

/** A factor category's picture, at the head of its row. */
export const CategoryTile = ({ icon, size }: { icon: string } & Pick<TileProps, 'size'>) => (
  <Tile tracker="factors" size={size}>
    <CategoryDrawing icon={icon} size={size && size * 0.6} />
  </Tile>
);
