/** The square of 1000 m to each side of a position, by which the servers look for what is near. */
export function nearbyBox({latitude, longitude}: {latitude: number; longitude: number}) {
  const reach = 1000 / (((2 * Math.PI) / 360) * 6378.137 * 1000);
  const across = reach / Math.cos((latitude * Math.PI) / 180);
  return {south: latitude - reach, west: longitude - across, north: latitude + reach, east: longitude + across};
}
