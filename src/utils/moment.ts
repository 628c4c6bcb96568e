/**
 * A day or a moment as back ends send it, YYYYMMDD, YYYYMMDDHHMMSS, 2026-12-28T18:12:07.000+08:00 or with dashes already,
 * with dashes and colons. Elsewhere than in China the hour is another one, so such a time stays as it is.
 */
export const formatMoment = (time: string | number = '') =>
  String(time)
    .replace(/^(\d{4}-\d\d-\d\d)T(\d\d:\d\d:\d\d)(\.\d+)?(\+08:?00)?$/, '$1 $2')
    .replace(/^(\d{4})(\d\d)(\d\d)(?=(\d{6})?$)/, '$1-$2-$3 ')
    .replace(/ (\d\d)(\d\d)(\d\d)$/, ' $1:$2:$3')
    .trim()
