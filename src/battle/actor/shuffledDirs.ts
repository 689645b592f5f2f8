/** The eight directions in random order. The list is used again by the next call. */
export function shuffledDirs(random: () => number = Math.random): readonly number[] {
  for (let last = dirs.length - 1; last > 0; last--) {
    const other = Math.floor(random() * (last + 1));
    [dirs[last], dirs[other]] = [dirs[other]!, dirs[last]!];
  }
  return dirs;
}

const dirs = [0, 1, 2, 3, 4, 5, 6, 7];
