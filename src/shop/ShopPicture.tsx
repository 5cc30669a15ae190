import { useState } from 'react';
import { Image, type ImageStyle, type StyleProp } from 'react-native';

type Props = { address?: string | null; alt?: string; style: StyleProp<ImageStyle>; onFail?: () => void };

/** A picture from the shop. The placeholder stands in for one that isn't there or doesn't load. */
export function ShopPicture({ address, alt, style, onFail }: Props) {
  const [failed, setFailed] = useState<Props['address']>();
  const isShown = address && address !== failed;

  return (
    <Image
      source={isShown ? { uri: address } : require('@/shared/assets/images/common/categoryPlaceholder.png')}
      accessibilityLabel={alt}
      resizeMode="contain"
      style={style}
      testID={isShown ? 'shopPicture' : 'placeholderPicture'}
      onError={() => {
        setFailed(address);
        onFail?.();
      }}
    />
  );
}
