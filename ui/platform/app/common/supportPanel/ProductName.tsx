/** The product's name. It is the support panel's title if the company hasn't named the panel. */
export const ProductName = () => (
  <>
    <b>quenta</b>Direzir
  </>
);
