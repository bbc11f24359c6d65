import { brandIconAtWidth } from './brandLogos';
import { getNameBrandLayout } from './name-brand/nameBrandLayout';

test.each([
  [{ slug: '3m', brand_name: 'Zojirushi' }, 101, '/images/I/71Jno2eQ6KL._AC_SL200_.jpg'],
  [{ slug: 'constructor', brand_name: "Burt's Bees" }, 4000, '/91us9dUgRQL._AC_SL1500_.jpg'],
  [{ category: 'Home & Kitchen' }, 137.5, 'kitchen/w=138,fit=scale-down'],
  [{ category: 'toString' }, 0, 'generic/w=0,fit=scale-down'],
])('the logo of %j', (brand, width, ending) => expect(brandIconAtWidth(brand, width)).toContain(ending));

test.each([
  [360, 1, 328, 328],
  [767, 1, 440, 440],
  [768, 2, 360, 736],
  [1024, 3, 320, 992],
  [1600, 3, 440, 1352],
])('the cards at a width of %d', (width, columns, cardWidth, contentWidth) =>
  expect(getNameBrandLayout(width)).toEqual({ columns, cardWidth, contentWidth }),
);
