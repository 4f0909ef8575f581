/** The name of the product, for companies that have none of their own for the panel. */
export const ProductName = () => (
  <>
    <b>quenta</b>Direzir
  </>
);
