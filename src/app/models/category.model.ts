/** A category of the marketplace. */
export interface CategoryModel {
  id: number;
  name: string;
  /** The category above; absent or 0 at the top. */
  parentId?: number | null;
  icon?: string;
  /** The icon as SVG markup. */
  svgIcon?: string;
}
