/*
 * Renders a picture in each of three photo components and checks that expo-image keeps it in
 * memory only, since the policies with a disk cache would write it to a file.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { DiaryPhoto, DiaryThumbnail } from '@/components/pictures/DiaryPhoto';
import { StoredPhoto } from '@/components/pictures/StoredPhoto';

test('leaves no copies of the journal’s photos on the phone', async () => {
  const picture = 'data:image/jpeg;base64,AAAA';
  render(
    <>
      <DiaryPhoto picture={picture} />
      <DiaryThumbnail picture={picture} />
      <StoredPhoto picture={picture} style={{}} />
    </>,
  );
  // Waits because the images needn't be there after the first render.
  await waitFor(() => expect(screen.UNSAFE_getAllByType(Image)).toHaveLength(3));
  const policies = screen.UNSAFE_getAllByType(Image).map(({ props }) => props.cachePolicy);
  expect(policies).toEqual(['memory', 'memory', 'memory']);
});
