/** The shop's catalogue: each category with its subcategories, whose ids rise in the order in which they're shown. */
// prettier-ignore
export const catalogue: readonly {catid: number; name: string; below: Readonly<Record<number, string>>}[] = [
  {catid: 31, name: 'Mobile', below: {
    32: 'Feature Phone', 50: 'Smart Phone', 51: 'Tab', 52: 'Land Phone', 53: 'Mobile Accessories', 54: 'Others', 623: 'Camera Accessories',
  }},
  {catid: 36, name: 'Computer', below: {
    101: 'Desktop', 102: 'Laptop', 103: 'Notebook', 104: 'Projector', 105: 'CCTV', 106: 'Computer Accessories', 118: 'Others',
  }},
  {catid: 37, name: 'Electronics', below: {
    107: 'TV', 108: 'Refrigerator', 109: 'AC', 110: 'Oven', 111: 'Washing Machine', 112: 'Iron', 113: 'Water Heater', 114: 'Fan', 115: 'Light',
    116: 'Tools', 117: 'Camera', 119: 'Mixer Grinder', 120: 'Others', 645: 'Measuring Tools And Scales', 655: 'Sewing Machine',
  }},
  {catid: 38, name: "Men's Fashion", below: {121: 'Clothing', 122: 'Cosmetics', 123: 'Footwear', 124: 'Men Accessories', 125: 'Others'}},
  {catid: 39, name: "Women's Fashion", below: {
    126: 'Clothing', 127: 'Jewelry', 128: 'Cosmetics', 129: 'Footwear', 130: 'Women Accessories', 131: 'Others',
  }},
  {catid: 40, name: 'Kids', below: {
    132: 'Clothing', 133: 'Toys', 134: 'Baby Care', 135: 'Feeding', 136: 'Nutrition', 137: 'Footwear', 138: 'Others', 638: 'Baby Furniture ',
  }},
  {catid: 41, name: 'Gift Item', below: {
    139: 'Birthday Gift', 140: 'Birth Gift', 141: 'Anniversary Gift', 142: 'Weeding Gift', 143: 'Holiday Gift', 144: 'Just Because Gift',
    145: 'Others',
  }},
  {catid: 42, name: 'Furniture', below: {
    146: 'Home Furniture', 147: 'Weeding Furniture', 148: 'Office Furniture', 149: 'Hospital Furniture', 150: 'Furniture Accessories',
    151: 'Others',
  }},
  {catid: 43, name: 'Home and Living', below: {
    152: 'Kitchen Elements', 153: 'Living  Room Elements', 154: 'Bed Room Elements', 155: 'Dining Room Elements', 156: 'Bathroom Elements',
    157: 'Fittings', 158: 'Others',
  }},
  {catid: 44, name: 'Foods', below: {
    159: 'Dry Foods', 160: 'Shutki', 161: 'Achar', 162: 'Fruits', 163: 'Honey', 164: 'Pitha', 165: 'Popular Local Food', 166: 'Others',
    606: 'Honey Nuts', 631: 'Ghee',
  }},
  {catid: 45, name: 'Vehicles', below: {
    167: '2 Wheeler', 168: '3 Wheeler', 169: '4 Wheeler', 170: '6 Wheeler', 171: 'Heavy Duty Vehicles', 172: 'Others',
  }},
  {catid: 46, name: 'Grocery Shop', below: {
    173: 'Oral Care', 174: 'Hair Solution', 175: 'Skin and Beauty', 176: 'Baby Care', 177: 'Personal Care', 178: 'Kitchen Item',
    179: 'Washing Item', 180: 'Household Item', 181: 'Others', 636: 'Cigars And Cigarettes',
  }},
  {catid: 47, name: 'Health and Beauty', below: {
    182: 'Nutrition', 183: 'Cosmetics', 184: 'Hair Care', 185: 'Personal Care', 186: 'Others', 592: 'FRAGRANCES', 621: 'Beauty Tools ',
    642: 'Medicine',
  }},
  {catid: 48, name: 'Sports', below: {
    187: 'Sports Instrument', 188: 'Exercise and Fitness', 191: 'Others', 617: 'Outdoor Recreation', 633: 'Clothing ',
  }},
  {catid: 49, name: 'Entertainment', below: {190: 'Music', 578: 'Others', 594: 'Library'}},
  {catid: 189, name: 'Others', below: {192: 'Others'}},
];

/** A subcategory's name. */
export const subcategoryName = (id: unknown) => catalogue.map(({below}) => below[Number(id)]).find(Boolean) ?? '';
