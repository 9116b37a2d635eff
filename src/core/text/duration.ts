/** 75 seconds are "01:15", 3600 "01:00:00". */
export const toHHMMSS = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map(part => String(part).padStart(2, '0'))
    .filter((part, index) => index > 0 || part !== '00')
    .join(':')
